import { beforeEach } from "vitest";
import open from "./openWithQuietServer.json";

/** Tests that still fail when the server sends nothing unasked. The list may only shrink; `OPEN=1` runs them too. */
const known: ReadonlySet<string> = new Set(process.env.OPEN ? [] : open);

if (process.env.SANDBOX_QUIET)
	beforeEach(({ task, skip }) => {
		const file = task.file.name.replace(/^.*\//, "");
		if (known.has(`${file}: ${task.name}`)) skip();
	});
