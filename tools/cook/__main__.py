"""Runs every job that is out of date, in parallel, and writes the cooked folder and its index."""
import argparse
import fcntl
import functools
import importlib
import inspect
import json
import pkgutil
import shutil
import sys
from concurrent.futures import ProcessPoolExecutor, as_completed
from dataclasses import asdict
from pathlib import Path

from . import cache, cookers
from .model import CookError, Entry, relative


def all_jobs():
    for module in pkgutil.iter_modules(cookers.__path__):
        yield from importlib.import_module(f"{cookers.__name__}.{module.name}").jobs()


@functools.cache
def fingerprint(path):
    return cache.digest(relative(path), Path(path).read_bytes())


def receipt(job):
    """Where the job's entries are kept. The name changes with its source, its inputs and its cooker."""
    files = [job.source, inspect.getsourcefile(job.run), *job.inputs]
    return cache.path(cache.digest(job.run.__name__, *map(fingerprint, files)) + ".json")


def remembered(job):
    try:
        entries = [Entry(**entry) for entry in json.loads(receipt(job).read_text())]
    except (OSError, ValueError):
        return None
    return entries if all(cache.path(entry.file).exists() for entry in entries) else None


def cook(jobs, workers=None):
    """The entries of each job, and the errors of those that failed."""
    results = [remembered(job) for job in jobs]
    errors = []
    with ProcessPoolExecutor(workers) as pool:
        running = {pool.submit(job.run, job.source): i for i, job in enumerate(jobs) if results[i] is None}
        for count, future in enumerate(as_completed(running), 1):
            i = running[future]
            print(f"[{count}/{len(running)}] {relative(jobs[i].source)}", flush=True)
            try:
                results[i] = future.result()
                receipt(jobs[i]).write_text(json.dumps([asdict(entry) for entry in results[i]]))
            except CookError as error:
                errors.append(error)
    return results, errors


def index_lines(jobs, results):
    """One line for each asset: kind, key, file, source and then name=value pairs, separated by tabs."""
    owners = {}
    for job, entries in zip(jobs, results):
        for entry in entries:
            if (entry.kind, entry.key) in owners:
                other = relative(owners[entry.kind, entry.key])
                raise CookError(job.source, 1, f"the {entry.kind} '{entry.key}' is also made by {other}")
            owners[entry.kind, entry.key] = job.source
            properties = [f"{name}={value}" for name, value in entry.properties.items()]
            yield "\t".join([entry.kind, entry.key, entry.file, relative(job.source), *properties]) + "\n"


def install(out, files, index):
    out.mkdir(parents=True, exist_ok=True)
    present = {path.name for path in out.iterdir()} - {"index.tsv"}
    for name in files - present:
        try:
            (out / name).hardlink_to(cache.path(name))
        except OSError:
            # Under another name at first: half a copy must not pass for the whole at the next run.
            shutil.copyfile(cache.path(name), out / "copying").replace(out / name)
    if not (out / "index.tsv").exists() or (out / "index.tsv").read_text(encoding="utf-8") != index:
        (out / "index.tsv").write_text(index, encoding="utf-8")
    for name in present - files:
        (out / name).unlink(missing_ok=True)


def main():
    parser = argparse.ArgumentParser(prog="cook", description=__doc__)
    parser.add_argument("--out", type=Path, required=True, help="the folder that the game loads from")
    parser.add_argument("--jobs", type=int, help="how many to run at a time, instead of one for each core")
    options = parser.parse_args()

    cache.FOLDER.mkdir(parents=True, exist_ok=True)
    # Whoever cooks at the same time waits, and then finds it done.
    lock = open(cache.path("lock"), "w")
    fcntl.lockf(lock, fcntl.LOCK_EX)
    try:
        jobs = list(all_jobs())
        results, errors = cook(jobs, options.jobs)
        if errors:
            sys.exit("\n".join(map(str, errors)))
        index = "".join(index_lines(jobs, results))
    except CookError as error:
        sys.exit(str(error))
    install(options.out, {entry.file for entries in results for entry in entries}, index)


if __name__ == "__main__":
    main()
