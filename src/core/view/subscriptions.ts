import { EventEnum } from "#core/enum/EventEnum";
import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events, type PayloadOf } from "#framework/events";
import {
	Connection,
	type MessageId,
	type ReceivedRecord,
} from "#network/Connection";

/** Listens for an event for as long as the component lives. */
export function listen<E extends EventEnum>(
	owner: Component,
	event: E,
	handler: (payload: PayloadOf<E>) => void,
	tag?: unknown,
): void {
	events.on(event, handler, owner, tag);
	owner.atEnd(() => events.off(event, handler, owner, tag));
}

/** Handles a message of the server for as long as the component lives; caches get it first. */
export function receive<Id extends MessageId>(
	owner: Component,
	id: Id,
	handler: (record: ReceivedRecord<Id>) => void,
): void {
	// Several instances of one class may be open at once.
	const key = `component ${owner.id}`;
	Connection.get().on(id, handler, key, owner.node);
	owner.atEnd(() => Connection.get().off(id, key));
}

/**
 * Tells the player what has come of his request, also when its window has closed by then. The handler reads no
 * nodes; that of the next such window takes its place.
 */
export function tellOutcome<Id extends MessageId>(
	id: Id,
	tell: (record: ReceivedRecord<Id>) => void,
): void {
	Connection.get().on(id, tell, "outcome");
}

/** As `receive`, but only for answers to what was sent since the component listens. For windows that an answer changes or closes without naming what it is about. */
export function receiveOwn<Id extends MessageId>(
	owner: Component,
	id: Id,
	handler: (record: ReceivedRecord<Id>) => void,
): void {
	const { now } = clock;
	receive(owner, id, (record) => {
		const { answered } = Connection.get().requests;
		if (!answered || answered.sentAt >= now) handler(record);
	});
}

/** Runs when the counts of the day begin anew, for as long as the component lives; within a minute after that, as not all players may ask at once. `DAY_OVER` comes at once, for what needn't be asked for. */
export function onNewDay(owner: Component, handler: () => void): void {
	listen(owner, EventEnum.NEW_DAY, () => handler());
}

/** Asks for what the component shows now, and again on each new day. */
export function askDaily(owner: Component, ask: () => void): void {
	onNewDay(owner, ask);
	ask();
}

/** Runs when the main city or the VIP level has risen: both open offers and set amounts. */
export function onRise(owner: Component, job: () => void): void {
	const levels = () => `${app.role.level} ${app.role.vipLevel}`;
	let known = levels();
	const check = () => {
		if (known === levels()) return;
		known = levels();
		job();
	};
	listen(owner, EventEnum.BUILD_LEVEL_UP, check);
	listen(owner, EventEnum.ACCOUNT_INFO_UPDATE, check);
}

/** Runs the job now, and again whenever the role has risen. */
export function followLevels(owner: Component, job: () => void): void {
	onRise(owner, job);
	job();
}

/** Runs when anything that the role owns may have changed: money, materials, tokens and all else that is counted; also when it has risen, and with discounts. */
export function onGoodsChange(owner: Component, job: () => void): void {
	listen(owner, EventEnum.GENERAL_FEAST_RESOURCES_INFO, () => job());
	onRise(owner, job);
}

/**
 * The same for amounts that an answer has told to this window alone: the handler hears only which of them have
 * changed since in what the role is known to own.
 */
export function onStocksChange<Key>(
	owner: Component,
	stocks: () => ReadonlyMap<Key, number>,
	handler: (changed: ReadonlyMap<Key, number>) => void,
): void {
	let known = stocks();
	onGoodsChange(owner, () => {
		const before = known;
		known = stocks();
		const changed = [...before.keys(), ...known.keys()]
			.map((key) => [key, known.get(key) ?? 0] as const)
			.filter(([key, amount]) => amount !== (before.get(key) ?? 0));
		handler(new Map(changed));
	});
}

/** Runs when generals of the role may have changed: their levels, values, soldiers or power. */
export function onGeneralsChange(owner: Component, job: () => void): void {
	for (const event of [
		EventEnum.GENERAL_UPDATE,
		EventEnum.GENERAL_UPDATE_SINGLE_GENERAL,
		EventEnum.GENERAL_UPDATE_SOLDIERS,
		EventEnum.GENERAL_SKILL_UPGRADE,
		EventEnum.GENERAL_DRILL_LVL_UP_EVENT,
		EventEnum.GENERAL_POWER_UPGRADE,
		EventEnum.GENERAL_LOAD_FINISHED,
	] as const)
		listen(owner, event, () => job());
}

/** Runs when the role's items may have changed: which there are, who wears them, what they look like. */
export function onItemsChange(owner: Component, job: () => void): void {
	for (const event of [
		EventEnum.EQUIP_LOAD_FINISHED,
		EventEnum.EQUIP_LOAD_SINGLE_EQUIPMENT,
		EventEnum.REFRESH_EQUIPMENT_LIST,
		EventEnum.EQUIP_CAST_EQUIPMENT,
		EventEnum.EQUIP_ADD_NEW_EQUIPMENT,
		EventEnum.EQUIP_CHANGE_NEW,
		EventEnum.EQUIP_BIND_EQUIPMENT,
		EventEnum.FLAG_UPDATE_INFO,
		EventEnum.EQUIP_FLAG_SHOW_NEW,
		EventEnum.EQUIP_INSTALL_EQUIPMENT,
		EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
		EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA,
	] as const)
		listen(owner, event, () => job());
}
