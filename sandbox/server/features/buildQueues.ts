import { CDTimeEnum } from "#core/enum/GameEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { Feature } from "../Feature";
import { secondsUntil } from "../gameTime";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { otherWaits } from "./coolDowns";

/** Top bit of a queue's seconds: it takes more work. */
const TAKES_MORE = 2 ** 31;
/** A queue with so much work takes no more until all is done. */
const FULL = 7200;
const MOST = 8;

interface Queue {
	/** Server seconds at which its work is done. */
	end: number;
	isFull: boolean;
}

/** The queues in which buildings are levelled up. */
export const buildQueues = new Feature("build queues", {
	fresh: () => ({ queues: [newQueue(), newQueue()] }),
});

const newQueue = (): Queue => ({ end: 0, isFull: false });

const secondsLeft = ({ end }: Queue) => secondsUntil(end);

const takesMore = (queue: Queue) => !queue.isFull || !secondsLeft(queue);

export const queueList = (role: Role) =>
	reply(P.S_2_C_CITY_BUILD_TIME, {
		time_list: buildQueues
			.of(role)
			.queues.map(
				(queue) => secondsLeft(queue) + (takesMore(queue) ? TAKES_MORE : 0),
			),
	});

/** The queue that is done first among those that take more work. */
export const freeQueue = (role: Role): Queue | undefined =>
	buildQueues
		.of(role)
		.queues.filter((queue) => takesMore(queue))
		.sort((a, b) => a.end - b.end)[0];

export function work(queue: Queue, seconds: number): void {
	const all = secondsLeft(queue) + seconds;
	queue.end = clock.serverUTCTime + all;
	queue.isFull = all >= FULL;
}

buildQueues.onArrival(queueList);

buildQueues.on(P.C_2_S_BUY_BUILD_LIST, (role) => {
	const { queues } = buildQueues.of(role);
	const mayHave =
		queues.length < MOST &&
		role.saved.vip >= Formula.getBuildTeamNumNeedVip(queues.length + 1);
	const price = Formula.buildTeamPrice(queues.length);
	const isBought = mayHave && role.payGold(price);
	if (isBought) queues.push(newQueue());
	return reply(P.S_2_C_BUY_BUILD_LIST_RES, {
		result: isBought ? 0 : 1,
		build_list_num: queues.length,
	});
});

otherWaits.set(CDTimeEnum.BUILD, {
	left(role, index) {
		const queue = buildQueues.of(role).queues[index];
		return queue ? secondsLeft(queue) : 0;
	},
	end(role, index) {
		const queue = buildQueues.of(role).queues[index];
		if (queue) Object.assign(queue, newQueue());
	},
});
