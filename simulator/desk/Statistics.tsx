/*
 * Collects the reports that arrive as window messages and lists them with their time, category,
 * value and marks. The list lives in the component's state only, so loading the desk again empties
 * it.
 */
import { useEffect, useState } from 'react'

interface Report {
  id: number
  category: string
  action_type?: string
  value?: unknown
  act_time: number
  /** The advertisement and the campaign that brought the shopper. */
  mark_info: object[]
}

/**
 * The oldest reports drop off beyond this number.
 */
const KEPT = 200

function useReports() {
  const [reports, setReports] = useState<Report[]>([])
  useEffect(() => {
    const receive = ({ origin, data }: MessageEvent) => {
      // Other messages reach this listener too, so anything from another origin or without a
      // statistics string is passed over before parsing.
      if (origin !== location.origin || typeof data?.statistics !== 'string') return
      const report = JSON.parse(data.statistics)
      // Counts on from the newest id, not from the length, so keys stay unique after trimming: the
      // 201st report gets 201 and the list then holds 201 down to 2.
      setReports((before) => [{ ...report, id: (before[0]?.id ?? 0) + 1 }, ...before].slice(0, KEPT))
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [])
  return reports
}

const timeOf = (report: Report) => new Date(report.act_time).toLocaleTimeString('zh-CN', { hour12: false })

/** What the shop reports to the host's analytics, the newest first. */
export function Statistics() {
  const reports = useReports()
  return (
    <section className="statistics">
      <h2>统计事件</h2>
      {reports.length === 0 && <p>还没有事件</p>}
      <ol>
        {reports.map((report) => (
          <li key={report.id}>
            <time>{timeOf(report)}</time> {report.category}
            {report.value != null && <code>{JSON.stringify(report.value)}</code>}
            {report.mark_info.length > 0 && <code>{JSON.stringify(report.mark_info)}</code>}
          </li>
        ))}
      </ol>
    </section>
  )
}
