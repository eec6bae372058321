// The game's own script can't tell that it did not come, or that the browser is too old to read it.
addEventListener(
	"error",
	({ target, error }) => {
		const show = (id) => {
			document.getElementById(id).hidden = false;
		};
		if (target.type === "module") show("start-failed");
		else if (error instanceof SyntaxError && !document.querySelector("canvas"))
			show("too-old");
	},
	true,
);

// Its buttons work without the game.
addEventListener("click", ({ target }) => {
	const action = target.dataset?.action;
	if (action === "reload") location.reload();
	if (action === "close") target.closest(".notice").hidden = true;
});
