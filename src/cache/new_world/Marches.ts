import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

/** One army on one leg; its times are server seconds. */
export type March = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE
>["move_info_ary"][number];

/** Names the path on which a country's armies walk from one city to another. */
export const pathKey = (from: number, to: number, country: number): string =>
	`${from}_${to}_${country}`;

export const pathOf = ({
	from_city_id,
	to_city_id,
	country_id,
}: March): string => pathKey(from_city_id, to_city_id, country_id);

/** The armies that are under way, kept so that a map which opens later shows them too. */
export class Marches {
	private all: readonly March[] = [];

	get running(): readonly March[] {
		this.all = this.all.filter(
			({ move_end_time }) => move_end_time > clock.serverUTCTime,
		);
		return this.all;
	}

	/** Armies that were known before are not added again. */
	add(marches: readonly March[]): void {
		const keyOf = (march: March) => `${pathOf(march)} ${march.move_end_time}`;
		const known = new Set(this.running.map(keyOf));
		const news = marches.filter((march) => !known.has(keyOf(march)));
		this.all = [...this.all, ...news];
		for (const march of news) events.emit(EventEnum.NEW_WORLD_MARCH, march);
	}

	/** Ends a path before its time. */
	finish(path_name: string): void {
		this.all = this.all.filter((march) => pathOf(march) !== path_name);
		events.emit(EventEnum.NEW_WORLD_PATH_FINISH, { path_name });
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.NEW_WORLD_MARCH]: March;
		[EventEnum.NEW_WORLD_PATH_FINISH]: { readonly path_name: string };
	}
}
