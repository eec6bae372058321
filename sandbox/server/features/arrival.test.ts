/*
 * Plays the arrival of a role through the real connection and checks what the client hears, and in
 * which order. Listeners note the id of each message, the handler for the character record sends
 * the load requests in the middle of the arrival, and time is then moved on until the end message
 * must have come.
 */
import { expect, test } from "vitest";
import { Connection, type MessageId } from "#network/Connection";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import { SandboxWorld } from "../SandboxWorld";

/** Requests that every client sends on its character record, without waiting for answers. */
const LOADS = [
	P.C_2_S_FORMATION_INFO,
	P.C_2_S_EQUIPMENT_LOADALL,
	P.C_2_S_ALLGENERAL_INFO,
	P.C_2_S_LOAD_RESOURCE_WAREHOUSE,
	P.C_2_S_SHOW_JADES_NUM,
	P.C_2_S_LOAD_REWARD_RESOURCE_INFO,
	P.C_2_S_TECHNOLOGY_LOAD,
	P.C_2_S_SOUL_SEAL_INFO,
] as const;

test("a role arrives: buildings, character, load requests, and what the loading screen waits for at last", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 20 });
	const connection = Connection.get();
	// The first arrival in a world starts its contests, which announce that to everybody.
	connection.send(P.C_2_S_LOAD_CHAR_INFO, {});
	// Lets the messages of the first arrival go by before anything listens, so that only the
	// second is recorded.
	world.time.pass(1000);
	const heard: number[] = [];
	for (const id of PROTOCOL_STRUCTS.keys())
		if (id !== P.S_2_C_KEEP_ALIVE)
			connection.on(id as MessageId, () => heard.push(id), "order");
	const told: unknown[] = [];
	connection.on(
		P.S_2_C_CITY_INFOS,
		({ build_list }) => told.push(build_list.find(({ id }) => id === 0)),
		"level",
	);
	connection.on(
		P.S_2_C_CHAR_INFO,
		({ accid, money }) => {
			told.push(accid, money);
			for (const id of LOADS) connection.send(id, {});
		},
		"loads",
	);
	connection.send(P.C_2_S_LOAD_CHAR_INFO, {});
	world.time.pass(1000);

	expect(told).toEqual([
		{ id: 0, cur_level: 20, build_type: 0 },
		role.id,
		20_000,
	]);
	// Finds the first time a message was heard, or -1 for never, so the checks for more than 0
	// also fail on a missing message.
	const place = (id: number) => heard.indexOf(id);
	expect(place(P.S_2_C_CITY_INFOS)).toBe(0);
	expect(place(P.S_2_C_UPDATE_GAMETIME)).toBeGreaterThan(
		place(P.S_2_C_GAME_CONFIG),
	);
	expect(place(P.S_2_C_SOUL_SEAL_INFO)).toBeGreaterThan(0);
	expect(heard.at(-1)).toBe(P.S_2_C_CHAR_LOAD_END);
});
