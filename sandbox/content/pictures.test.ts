/*
 * Checks that a picture path leads to one definite picture, whether it is painted or taken from
 * real art. Every test asks through the helper that wraps Pictures, and most share one instance
 * that keeps its paintings in the common picture cache. Real files are laid into a temporary art
 * folder as the tests go, and what one test lays stays there for those after it. When all are
 * done, the instances are closed and the temporary folders removed.
 */
import { mkdir, mkdtemp, rm, symlink, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { afterAll, expect, test } from "vitest";
import { MavoPath } from "../../src/config/MavoPath";
import { frames } from "../../src/core/look/frames";
import { cacheFolder } from "./ArtFolder";
import market from "./activities/REBATE_SHOP.json";
import { Pictures } from "./pictures";
import items from "./tables/Items.json";
import heads from "./tables/MajestyHead.json";

const cache = join(import.meta.dirname, "../../.sandbox/test-pictures");
/**
 * One level deeper than the temporary folder, so that a file can lie beside the art folder and
 * still be removed with it. Only the outer folder exists at first; the inner one comes with the
 * first file laid.
 */
const art = join(await mkdtemp(join(tmpdir(), "art-")), "art");
const open: Pictures[] = [];

/**
 * Notes each instance for closing at the end, and turns a missing picture into an error, so that
 * the tests need not handle undefined.
 */
function pictures(folder: string) {
	const opened = new Pictures(art, folder);
	open.push(opened);
	return {
		async get(path: string) {
			const picture = await opened.get(path);
			if (!picture) throw new Error(`nobody knows ${path}`);
			return picture;
		},
	};
}

async function lay(path: string, body: Uint8Array | string) {
	await mkdir(join(art, path, ".."), { recursive: true });
	await writeFile(join(art, path), body);
}

/**
 * Decodes the picture itself, so the size is that of the real pixels, whatever type was announced.
 */
const sizeOf = async ({ body }: { body: Uint8Array }) => {
	const { width, height } = await loadImage(Buffer.from(body));
	return [width, height];
};

/** Most of them have been painted for the game. */
const served = pictures(cacheFolder("pictures"));

afterAll(async () => {
	// Closing comes first, so that no instance is still at work in a folder that is being deleted.
	await Promise.all(open.map((each) => each.close()));
	await rm(cache, { recursive: true, force: true });
	await rm(join(art, ".."), { recursive: true, force: true });
});

test("a path has one picture, however it is written and whoever paints it", async () => {
	const first = pictures(join(cache, "first"));
	const second = pictures(join(cache, "second"));
	const path = "images/General/guanyu";
	const [picture, sameMoment] = await Promise.all([
		first.get(`${path}.png`),
		first.get(path.toUpperCase()),
	]);
	// The same object, not just equal bytes: both spellings become one lower-case path, so the
	// second request joins the painting already running.
	expect(sameMoment.body).toBe(picture.body);
	const kept = await first.get(`/${path}.jpg`);
	const again = await second.get(path);
	expect(Buffer.compare(kept.body, picture.body)).toBe(0);
	// The second instance was given another cache folder, so equal bytes mean that painting again
	// gives the same result.
	expect(Buffer.compare(again.body, picture.body)).toBe(0);
	const other = await first.get("images/General/zhangfei");
	expect(Buffer.compare(other.body, picture.body)).not.toBe(0);
});

const iconsOf = (rows: Record<string, { icon: string }>, name: RegExp) =>
	Object.values(rows).flatMap(({ icon }) =>
		name.test(icon) ? [`images/${icon}`] : [],
	);
const numbered = (path: string, last: number) =>
	Array.from({ length: last }, (_, i) => `images/${path}${i + 1}`);

test.each([
	["chests", iconsOf(items.Items, /_box/)],
	["stones", numbered("Item/gem_sharp_", 7)],
	[
		"packs of the market",
		market.text.map(({ bag }) => `${MavoPath.ACTIVITY_UI}LB00${3 + bag}`),
	],
	["grades of a horse", numbered("Horses/hequ_", 5)],
	["armours of a soldier", numbered("Soldier/infantry_skin", 2)],
	["lords", iconsOf(heads.Head, /lord/)],
	["gifts by level", iconsOf(items.Items, /_gift_/)],
	["pieces of armour", iconsOf(items.Items, /_(armour|cloak|shield|horse)\./)],
	["books", iconsOf(items.Items, /Item\/.*_book\./)],
	["mystics", ["a", "b", "c"].map((one) => `images/Soldier/mystic_4${one}`)],
	[
		"what insights take",
		[6, 7, 8, 9, 10, 11, 12, 13, 14, 17, 18, 19].map(
			(one) => `images/icon/d784_${one}`,
		),
	],
])("%s can be told apart", async (_, paths) => {
	const wanted = new Set(paths);
	// A Set tells buffers apart by identity but strings by content, hence base64.
	const drawn = await Promise.all(
		[...wanted].map(async (path) =>
			Buffer.from((await served.get(path)).body).toString("base64"),
		),
	);
	// With fewer than two paths the next check would hold without proving anything.
	expect(wanted.size).toBeGreaterThan(1);
	expect(new Set(drawn).size).toBe(wanted.size);
});

test("frames are served in the size that the look counts on, also in double sharpness", async () => {
	const { path, size, bleed } = frames.popup;
	const [left, top, right, bottom] = bleed;
	// The bleed is added on both sides: a size of 100 by 50 with a bleed of 1, 2, 3, 4 makes 104
	// by 56, and 208 by 112 in double sharpness.
	const wanted = [size[0] + left + right, size[1] + top + bottom];
	expect(await sizeOf(await served.get(path))).toEqual(wanted);
	expect(await sizeOf(await served.get(`${path}@2x.png`))).toEqual(
		wanted.map((side) => side * 2),
	);
});

test("real art takes the place of a painting, in the size that was asked for", async () => {
	const real = await createCanvas(5, 7).encode("png");
	await lay("Images/Item/Bun.PNG", real);
	// A list of frames beside the picture must not be served when the picture is asked for.
	await lay("images/Item/bun.json", "{}");
	const { body, type } = await served.get("images/item/bun.png");
	expect(Buffer.compare(body, real)).toBe(0);
	expect(type).toBe("image/png");
	// No file is laid for double sharpness, so the 5 by 7 picture is enlarged to 10 by 14.
	expect(await sizeOf(await served.get("images/item/bun@2x.png"))).toEqual([
		10, 14,
	]);
});

test("a general's real icon stands in for his large portrait", async () => {
	const icon = await createCanvas(3, 4).encode("png");
	await lay("Images/General/caoren.png", icon);
	const { body } = await served.get("images/GeneralScroll/caoren");
	expect(Buffer.compare(body, icon)).toBe(0);
});

test("a number that means nothing has no picture", async () => {
	await expect(served.get("images/Child/affair_8")).rejects.toThrow(
		"nobody knows",
	);
});

test("art that is a link to nowhere leaves the painting in its place", async (context) => {
	context.skip(process.platform === "win32", "few may lay links there");
	const path = "Images/General/zhangfei.png";
	// Fetched before the link exists, to have the painting for comparison.
	const painting = await served.get(path);
	await mkdir(join(art, path, ".."), { recursive: true });
	await symlink("nowhere.png", join(art, path));
	const { body } = await served.get(path);
	expect(Buffer.compare(body, painting.body)).toBe(0);
});

test("no path leads out of the art folder", async () => {
	const secret = "not for everybody";
	await lay("../secret.png", secret);
	for (const path of [
		"images/../../secret.png",
		"..%2Fsecret.png",
		"images/%2e%2e/../../secret.png",
		join(art, "../secret.png"),
	]) {
		// A refusal, an error or a painting will do equally; only the text of the file outside
		// counts as failure.
		const answer = await served.get(path).catch(() => undefined);
		expect(Buffer.from(answer?.body ?? []).toString()).not.toBe(secret);
	}
});
