/*
 * Runs `isReportPlace` over pairs of id and host: an empty host or one with a single port passes,
 * while path characters, a line break or an empty id fail.
 */
import { expect, test } from "vitest";
import { isReportPlace } from "./reportPlace";

test.each([
	["260a0112003017", "", true],
	["12", "s1.reports-cn.example:5280", true],
	["12", "10.0.0.7", true],
	["", "", false],
	["../../pay", "", false],
	["12?host=x", "", false],
	["12\n", "", false],
	["12", "good.example@evil.example", false],
	["12", "evil.example/path#", false],
	["12", "a.example&admin=1", false],
	["12", "a.example:80:80", false],
])("report %j on host %j is accepted: %s", (id, host, isAccepted) => {
	expect(isReportPlace(id, host)).toBe(isAccepted);
});
