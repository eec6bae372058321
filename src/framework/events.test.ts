/*
 * Has the first of three listeners remove the second in the middle of an emit. The emit still
 * walks the list it began with, so only the `gone` mark that removal sets on the listener keeps
 * the second from running.
 */
import { expect, test } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { EventCentre } from "./events";

const EVENT = EventEnum.NEW_MAIL;

test.each<[string, (centre: EventCentre, target: object) => void]>([
	["off", (centre, target) => centre.off(EVENT, null, target)],
	["offTarget", (centre, target) => centre.offTarget(target)],
])(
	"a listener that is removed by %s during an emit doesn't run",
	(_, remove) => {
		const centre = new EventCentre();
		const ran: string[] = [];
		const second = {};
		centre.on(EVENT, () => remove(centre, second), {});
		centre.on(EVENT, () => ran.push("second"), second);
		centre.on(EVENT, () => ran.push("third"), {});
		centre.emit(EVENT);
		expect(ran).toEqual(["third"]);
	},
);
