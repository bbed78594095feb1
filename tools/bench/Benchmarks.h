#pragma once

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

namespace bench {

// What the command line asks of every benchmark.
struct Settings {
    std::chrono::seconds Duration{5};
    // Scratch files go below it, so it decides which disk is measured.
    std::filesystem::path Folder = ".";
};

using Figures = std::map<std::string, double>;

// The sample that `share` of all samples do not exceed.
inline double Percentile(std::vector<double> samples, double share) {
    if (samples.empty()) return 0;
    const auto rank = samples.begin() + static_cast<std::ptrdiff_t>(share * static_cast<double>(samples.size() - 1));
    std::ranges::nth_element(samples, rank);
    return *rank;
}

// The wall-clock milliseconds that the work takes.
double MillisecondsOf(const auto& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

// It counts from the start of the process, so it must come first.
Figures MeasureStart(const Settings& settings);
Figures MeasureTour();
Figures MeasureChases(const Settings& settings);
Figures MeasureRaid();
Figures MeasureSniper();
Figures MeasureRelay(const Settings& settings);
Figures MeasureServer(const Settings& settings);
Figures MeasurePage(const Settings& settings);
Figures MeasureCity(const Settings& settings);

}  // namespace bench
