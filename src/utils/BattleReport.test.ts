/*
 * Checks the report parser and its download against one small battle written as hex. Most parser
 * tests build that file with `file`, changing its version or book bytes, and compare the fields
 * that come out. The download tests put a fake transport into the shared `http` object and go
 * through `BattleReport.load`, so that unpacking, size limits and failures are covered too.
 * Because the file is laid out by hand, a change in its bytes also shifts the expected values
 * further down.
 */
import { gzipSync } from "fflate";
import { describe, expect, it } from "vitest";
import { http } from "#framework/HttpRequest";
import { BattleReport } from "./BattleReport";
import { unpack } from "./unpack";

/**
 * Spaces only group the bytes into fields and are removed first, since Node's hex decoder stops
 * without an error at the first character that is no hex digit.
 */
const bytes = (...lines: string[]) =>
	Uint8Array.from(Buffer.from(lines.join("").replace(/\s/g, ""), "hex"));

/** A file written out by hand; `book` stands in both side records. */
const file = (version = "6e", book = "02 03 04") =>
	bytes(
		`${version} 01 07000000 bd020000 00000000`,
		// 刘, level 30, reduction 1500, master skill 271, formation 2
		`0300 e58898 1e00 dc05 0f01 ${book} 02 01`,
		"05 2306 2100 9101 1c00 214e 0000 6f00 0300 e8030000 84030000",
		`0100 42 0200 0000 0000 ${book} 01 01`,
		"02 2923 0000 0000 0200 0000 0100 58 2103 0000 f4010000 f4010000",
		// Round 1: a critical blow and its hurt; an empty group; then an action that no group end follows.
		"01 01 05 bf000000 01  02 02 01 02 2c010000  00 00",
		"01 04 01 05 e7ff  05 01",
		// No marker follows the last round.
		"02 03 0d00 02 01 02  02 08 0e00 01 03 02 02 05  00",
		"02 06  02 05 02 9cffffff  01 07 01 02 00  63",
		"03  01 05 20030000  02 02 00000000 09 07000000  02",
		"01 46000000  06 5b00 01000000  ff  01 01",
	);

describe("the parser", () => {
	it("reads every field", () => {
		const report = new BattleReport(file());
		expect(report).toMatchObject({
			fieldType: 1,
			instanceId: 7,
			npcId: 701,
			result: 3,
			battleGrade: 2,
			isFirst: 1,
			battleType: 1,
			atker: { name: "刘", level: 30, decHurt: 1500, masterSkill: 271 },
			defenser: { name: "B", bookId: 2, bookRank: 3, bookLevel: 4 },
			rewards: [
				{ type: 1, id: 0, num: 70 },
				{ type: 6, id: 91, num: 1 },
			],
		});
		// Numbers stand with the low byte first: 2306 is 0x0623, thus 1571, and 9101 is 0x0191,
		// thus 401.
		expect(report.atker?.battleUnits.get(5)).toEqual({
			idx: 0,
			pos: 5,
			generalId: 1571,
			skillId: 33,
			flag: 401,
			level: 28,
			collectionId: 20001,
			name: "",
			soldierId: 111,
			skillLevel: 3,
			maxSoldierNum: 1000,
			curSoldierNum: 900,
		});
		// The unit in slot 5 starts with 900 soldiers, not its maximum of 1000, and 800 are left.
		expect(report.atker?.getBattleLosses()).toBe(100);
		// The survivors of slot 9 belong to no unit.
		expect(report.defenser?.isDead()).toBe(true);
	});

	it.each([
		["rounds", BattleReport.ACTION_SIDE_ROUND],
		["actions", BattleReport.ACTION_SIDE_ATK],
	])("takes no report of more %s than anybody could watch", (_, code) => {
		const whole = file();
		const start = whole.indexOf(0x58) + 11;
		// Filled with 5, every two bytes make a round, some 450,000 steps; filled with 1, every
		// eight bytes make an attack, some 112,500. Both pass the limit of 20,000 long before the
		// bytes run out.
		const steps = new Uint8Array(900_000).fill(code);
		const endless = [whole.subarray(0, start), steps, whole.subarray(start)];
		expect(() => new BattleReport(Buffer.concat(endless))).toThrow("too many");
	});

	it("sorts actions into groups and rounds", () => {
		const targets = new BattleReport(file()).rounds.map(({ objects }) =>
			objects.map((group) => group.map((action) => action.targets[0])),
		);
		// The morale change stands before the marker of round 1 but in a group still open, so it
		// becomes the start of round 2. The undefined entry is kind 6, which is read as an unknown
		// action without targets.
		expect(targets).toEqual([
			[
				[
					{ pos: 5, skillId: 191, effect: 1 },
					{ pos: 2, hurt: 300 },
				],
				[],
			],
			[
				[
					{ pos: 5, morale: -25 },
					{ type: 13, state: 2, poses: [2] },
					{ type: 14, state: 1, extra: 3, poses: [2, 5] },
				],
				[undefined, { pos: 2, hurt: -100 }, { type: 1, param: 2, poses: [] }],
			],
		]);
	});

	it("reads version 107 without books, and nothing of an older one", () => {
		// 6b is 107, below the version that brought books, so their three bytes must be absent on
		// both sides. The right formation shows that the reading didn't shift.
		const old = new BattleReport(file("6b", ""));
		expect(old.atker).toMatchObject({ bookId: 0, formationId: 2 });
		expect(old.rewards).toHaveLength(2);
		// 6a is 106: reading ends after the version byte.
		expect(new BattleReport(file("6a")).isPlayable()).toBe(false);
	});
});

describe("the download", () => {
	// The transport stays replaced after a call, so each test has to set its own before it loads.
	const load = (body: Uint8Array, address = "/r/1", status = 200) => {
		http.transport = async () => new Response(Buffer.from(body), { status });
		return BattleReport.load(address);
	};

	// A host taken from the address itself loses its port, while one given as a parameter keeps
	// it. An empty parameter still counts as given and yields an empty host.
	it.each([
		["http://h.example:5280/BattleReport/260101/26010177.bat", "h.example"],
		["http://h.example/BattleReport/26010177.bat", "h.example"],
		[
			"https://r.example/BattleReport/26010177?host=h.example:80",
			"h.example:80",
		],
		["https://r.example/BattleReport/26010177?host=", ""],
	])("finds id and host in %s", async (address, host) => {
		expect(await load(gzipSync(file()), address)).toMatchObject({
			reportId: "26010177",
			host,
			isCompress: true,
			npcId: 701,
		});
	});

	it("gives no report for a file that is refused, cut anywhere, or badly packed", async () => {
		const whole = file();
		expect(await load(whole, "/r/1", 404)).toBeUndefined();
		expect(await load(gzipSync(whole).slice(0, 40))).toBeUndefined();
		// Each shorter beginning must fail, from no bytes at all to a file that lacks only its
		// last byte, the battle type.
		for (let end = 0; end < whole.length; end++)
			expect(await load(whole.slice(0, end))).toBeUndefined();
	});

	it("neither fetches nor unpacks a file without end", async () => {
		let sent = 0;
		// Makes another 1000 bytes whenever the reader asks, so `sent` shows how far the download
		// went before it was given up.
		const endless = new ReadableStream({
			pull(stream) {
				sent += 1000;
				stream.enqueue(new Uint8Array(1000));
			},
		});
		http.transport = async () => new Response(endless);
		expect(await BattleReport.load("/r/1")).toBeUndefined();
		expect(sent).toBeLessThan(2_000_000);

		// Whoever unpacked all of it would come to the damaged half.
		const bomb = gzipSync(Buffer.alloc(2 ** 25)).fill(255, 16_000);
		// The message matters: an error about damaged data would mean that unpacking had run on
		// past the limit.
		expect(() => unpack(bomb, 1_000_000)).toThrow("more than 1000000 bytes");
		expect(await load(bomb)).toBeUndefined();
	});
});
