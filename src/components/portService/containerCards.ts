/*
 * Turns container appointments into cards for a list and offers the filters for that list. Labels
 * of places and statuses come from two dictionaries, read once per call of the composable, and the
 * cards and the filter options share them.
 */
import type { AppointmentCard } from './AppointmentList.vue'
import type { ContainerAppointment } from '@/orlet/api/portService'
import type { FormField } from '@/orlet/components/form'
import { computed } from 'vue'
import { getDictData, labelOf } from '@/orlet/hooks/getDictData'
import { feeText } from './orders'

/**
 * A code without an entry here gets the tone "info" in `statusOf`, whatever its label says.
 */
const tones: Record<string, string> = { '00': 'wait', '01': 'good', '-1': 'bad', '04': 'bad', '10': 'bad' }

/** How container appointments show in lists, and what these can be narrowed by. */
export function useContainerCards() {
  const { container_appoint_place: places, container_appoint_status: statuses } = getDictData('container_appoint_place', 'container_appoint_status')

  const statusOf = (status: string) => ({ status: labelOf(statuses, status), tone: tones[status] ?? 'info' })
  const placeOf = (code: string) => labelOf(places, code)

  function card({ status, appointNo, createTime, zyplace, zyTypeList, amount }: ContainerAppointment, locate?: () => unknown): AppointmentCard {
    // `shown` is falsy for an amount of 0, null or an empty text, and for undefined too, because
    // that becomes NaN.
    return {
      ...statusOf(status),
      rows: [
        { label: '预约号', value: appointNo },
        { label: '预约时间', value: createTime },
        { label: '作业地点', value: placeOf(zyplace), locate },
        { label: '作业类型', value: zyTypeList },
        { label: '提送箱费', value: feeText(amount), shown: Number(amount) },
      ],
    }
  }
  const filters = computed((): FormField<any>[] => [
    { key: 'zyplace', label: '作业地点', kind: 'select', options: places },
    { key: 'status', label: '状态', kind: 'chips', options: statuses },
  ])
  return { places, statusOf, placeOf, card, filters }
}
