/*
 * Checks countdowns, dates and the day comparison against fixed texts. The moments are built in
 * the device's own time, so its time zone does not matter.
 */
import { expect, it } from "vitest";
import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { HandTime } from "#engine/HandTime";
import { DateTimeUtil } from "./DateTimeUtil";

const { COLON, CHINESE } = SHOW_DOWN_TIME_TYPE;
const DAY = 86400;

// Fractions are cut off and negative values count as 0; 7384 seconds are 2 * 3600 + 3 * 60 + 4.
it.each([
	[0, "00:00:00", "0秒"],
	[-5, "00:00:00", "0秒"],
	[59.9, "00:00:59", "59秒"],
	[3600, "01:00:00", "1小时0分0秒"],
	[DAY + 7384, "1天02:03:04", "1天2小时3分4秒"],
])("counts %d seconds down", (seconds, colon, words) => {
	expect(DateTimeUtil.downTime(seconds)).toBe(colon);
	expect(DateTimeUtil.downTime(seconds, CHINESE)).toBe(words);
});

it("counts days as hours when told so", () => {
	expect(DateTimeUtil.downTime(2 * DAY + 61, COLON, false)).toBe("48:01:01");
});

it("writes a moment in the device's time", () => {
	// Months count from 0, so 3 is April.
	const seconds = new Date(2026, 3, 5, 9, 30, 7).getTime() / 1000;
	expect(DateTimeUtil.dateTime(seconds)).toBe("2026-04-05 09:30:07");
	expect(DateTimeUtil.dateTime(seconds, CHINESE)).toBe("2026年4月5日9时");
});

it("tells a moment of today from one of an earlier day", () => {
	// Ten past midnight, so eleven minutes earlier is already yesterday.
	HandTime.take(new Date(2026, 3, 5, 0, 10).getTime());
	const now = DateTimeUtil.getNowTime();
	expect(DateTimeUtil.checkIsLastDay(now)).toBe(false);
	expect(DateTimeUtil.checkIsLastDay(now - 11 * 60_000)).toBe(true);
});
