#include <fmt/ranges.h>

#include <sys/resource.h>
#include <CLI/CLI.hpp>
#include <cstdlib>

#include "bench/Benchmarks.h"
#include "engine/os/desktop/Heap.h"
#include "engine/render/Texture.h"

namespace {

double PeakMegabytes() {
    constexpr double KILOBYTES_IN_A_MEGABYTE = 1024;
    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    return static_cast<double>(usage.ru_maxrss) / KILOBYTES_IN_A_MEGABYTE;
}

bench::Figures MeasureJobs(const bench::Settings&) {
    bench::Figures figures = bench::MeasureRaid();
    figures.merge(bench::MeasureSniper());
    return figures;
}

// By the time of a job the game has used this much memory. On a virtual machine the first touch of a page can take as
// long as the rest of the frame, which would be put down to the job.
void TouchMemory() {
    constexpr std::size_t BYTES = 200 << 20, PAGE = 4096;
    const std::unique_ptr<volatile char[]> room(new char[BYTES]);
    for (std::size_t i = 0; i < BYTES; i += PAGE) room[i] = 0;
}

// Memory and pictures are handled as in the real game, which the whole benchmark arranges as it measures the start.
bench::Figures MeasureJobsAlone(const bench::Settings& settings) {
    engine::RecycleMemory();
    TouchMemory();
    engine::Texture::DecodeOnLoad();
    return MeasureJobs(settings);
}

bench::Figures MeasureGame(const bench::Settings& settings) {
    bench::Figures figures = bench::MeasureStart(settings);
    figures.merge(bench::MeasureTour());
    figures.merge(bench::MeasureChases(settings));
    figures.merge(MeasureJobs(settings));
    figures["peak_rss_mb"] = PeakMegabytes();
    return figures;
}

const std::map<std::string, bench::Figures (*)(const bench::Settings&)> BENCHMARKS{
    {"city", bench::MeasureCity},   {"game", MeasureGame},        {"jobs", MeasureJobsAlone},
    {"relay", bench::MeasureRelay}, {"page", bench::MeasurePage}, {"server", bench::MeasureServer},
};

void PrintAsJson(const bench::Figures& figures) {
    std::vector<std::string> members;
    for (const auto& [name, value] : figures) members.push_back(fmt::format("\"{}\": {:.2f}", name, value));
    fmt::print("{{{}}}\n", fmt::join(members, ", "));
}

}  // namespace

int main(int argc, char** argv) {
    CLI::App app{"Measures Brackenfold. The last line printed is a JSON object of figures."};
    std::string name;
    bench::Settings settings;
    auto seconds = settings.Duration.count();
    app.add_option("benchmark", name, "What to measure")->required()->check(CLI::IsMember(BENCHMARKS));
    app.add_option("--seconds", seconds, "How long each measurement lasts")->check(CLI::PositiveNumber);
    app.add_option("--dir", settings.Folder, "A folder on the disk to measure")->check(CLI::ExistingDirectory);
    CLI11_PARSE(app, argc, argv);
    settings.Duration = std::chrono::seconds{seconds};
    // Some take minutes, and whoever waits for them wants to see each line as it comes, also through a pipe.
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);
    try {
        PrintAsJson(BENCHMARKS.at(name)(settings));
    } catch (const std::exception& error) {
        fmt::print(stderr, "brackenfold-bench: {}\n", error.what());
        return EXIT_FAILURE;
    }
    return EXIT_SUCCESS;
}
