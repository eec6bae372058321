/*
 * Looks up report files by id and wraps them as HTTP responses. A report stored by a game comes
 * before the samples, and an id that neither knows gets a 404.
 */
import { servers } from "#sandbox/accounts/servers";
import { serverOfReport, storedReport } from "../features/reports";
import type { Game } from "../Game";
import { SAMPLE_REPORTS, sampleReport } from "./samples";

/** Answers the download of a report, whichever server has fought it. */
export function serveReport(
	id: string,
	gameOf: (server: string) => Game,
): Response {
	// An id that belongs to no listed server can still be a sample; gameOf is not called for it.
	const server = servers.find((one) => one.id === serverOfReport(id));
	return server
		? serveReportOf(gameOf(server.id), id)
		: answerWith(sampleReport(id));
}

export const serveReportOf = (game: Game, id: string): Response =>
	answerWith(storedReport(game, id) ?? sampleReport(id));

/** The three reports that a tutorial may replay. */
export const serveGuideReport = (name: string): Response =>
	answerWith(
		/^report_[1-3]$/.test(name)
			? sampleReport(SAMPLE_REPORTS.first)
			: undefined,
	);

const answerWith = (file?: Uint8Array): Response =>
	file
		? new Response(Buffer.from(file), {
				headers: { "content-type": "application/octet-stream" },
			})
		: new Response("", { status: 404 });
