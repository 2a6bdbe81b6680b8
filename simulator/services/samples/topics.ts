/*
 * Holds debates between a red and a blue side, one for each phase: running, ended and still to
 * come. Every pair puts the first side at index 0, so answers, votes and opinions have to keep the
 * same order. The days are relative, which keeps the phases right whenever the samples are used.
 */
import type { Art } from '../drawings/picture'

export interface SampleTopic {
  id: number
  title: string
  /** The red answer and the blue one. */
  answers: [string, string]
  /**
   * The topic's own picture, apart from those of its arguments.
   */
  art: Art
  /** What the arguments' pictures show. */
  subjects: Art[]
  label: { id: number; name: string }
  /** Begin and end, counted from today. */
  days: [number, number]
  /** How many strangers stand on each side, and what some of them say. */
  votes: [number, number]
  /**
   * Red's texts, then blue's. They are far fewer than the votes: 12 of the 812 on the running
   * topic's red side speak.
   */
  opinions: [string[], string[]]
}

/**
 * The running one began two days ago and ends in 3.4 days. The ended one was won by red, 1533 to
 * 1107. The coming one still needs its two empty lists, since `opinions` is a pair.
 */
export const topics = {
  running: {
    id: 5201,
    title: '小厨房到底要不要装洗碗机？',
    answers: ['必须装，解放双手', '不用装，手洗更快'],
    art: 'kitchen',
    subjects: ['dishwasher', 'kitchen', 'cooker', 'hood'],
    label: { id: 11, name: '厨房灵感' },
    days: [-2, 3.4],
    votes: [812, 476],
    opinions: [
      [
        '装之前觉得浪费，装之后只后悔没买大一号。晚饭后多出来的半小时，全家一起散步。',
        '再也不用为谁洗碗吵架了。',
        '四平米的厨房，拆掉一个柜门就放下了，台面反而更干净。',
        '宝宝的奶瓶和辅食碗高温洗完直接烘干，省了一台消毒柜。',
        '实测一次只用十升水，比开着龙头冲省多了。',
        '油烟机滤网、炉架都能丢进去洗。',
        '冬天不用碰冷水，这一条就够了。',
        '玻璃杯洗出来跟新的一样。',
        '给爸妈装了一台，嘴上说不要，现在天天用。',
        '朋友来聚餐终于敢多做几个菜了。',
        '攒一天的碗睡前开一次，早上起来都是干的。',
        '它还是个沥水碗柜，不算白占地方。'
      ],
      [
        '两个人三只碗，摆进去的工夫已经洗完了。',
        '小厨房每一格柜子都很宝贵，我选择留给锅。炒锅放不进去，最后还是得手洗。',
        '租房党表示搬家带不走。',
        '洗碗是我一天里唯一可以发呆的十分钟。',
        '洗碗块、软水盐、漂洗剂，都是长期开销。',
        '边做饭边收拾，吃完只剩两个盘子。',
        '木筷子和砂锅都不能进，我家正好全是这些。',
        '改水改电太折腾，下次装修再说。',
        '一个程序两小时，急用的碗还在里面。',
        '我家已经有洗碗的人了，就是我。',
        '这笔预算不如换台好点的油烟机。'
      ]
    ]
  },
  ended: {
    id: 5202,
    title: '有了扫地机，还要吸尘器吗？',
    answers: ['要，边角靠它', '不要，一台就够'],
    art: 'cleaning',
    subjects: ['vacuum', 'cleaning', 'bedroom'],
    label: { id: 12, name: '清洁妙招' },
    days: [-9, -2],
    votes: [1533, 1107],
    opinions: [
      ['沙发、床垫、窗帘，机器人一个都上不去。', '孩子撒了一地饼干屑，等不及它慢慢开过来。', '养猫之后两台都离不开。'],
      ['每天自动跑一遍，根本攒不下灰。', '吸尘器买回来用了三次，现在挂在墙上吃灰。']
    ]
  },
  coming: {
    id: 5203,
    title: '夏天的空调，该不该开一整夜？',
    answers: ['开整夜，睡得香', '定时关，更健康'],
    art: 'bedroom',
    subjects: [],
    label: { id: 14, name: '保养指南' },
    days: [1.5, 8],
    votes: [0, 0],
    opinions: [[], []]
  }
} satisfies Record<string, SampleTopic>

/**
 * The numbers are part of the texts, so a rule that is added or moved means renumbering the rest.
 */
export const topicRules = [
  '1. 活动期间，每位用户可选择红方或蓝方站队一次，站队后不可更改。',
  '2. 站队后可为本方发表一条论点，最多500字、4张图片。',
  '3. 活动结束时人数较多的一方获胜，人数相同则双方共同获胜。',
  '4. 获胜方中发表过论点的用户获得一次抽奖机会，请在抽奖活动结束前使用。',
  '5. 请友善交流。含有广告或攻击性内容的论点将被删除，并取消抽奖资格。'
]
