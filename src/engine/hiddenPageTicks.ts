// Runs in a worker: browsers slow the timers of a hidden page down to one a minute, but not these.
setInterval(() => postMessage(0), 1000);
