/*
 * Offers two event calls of `shops` under message names.
 */
import shops from './shops'

export default {
  getMessage: shops.getEventList,
  markAsReadOne: shops.readEvent,
}
