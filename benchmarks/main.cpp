#include <benchmark/benchmark.h>
#include <cstdio>

/// Empty when it went well. Newer versions of the library have another name for it.
template <class Run> const std::string& failureOf(const Run& run)
{
    if constexpr (requires { run.error_message; }) return run.error_message;
    else return run.skip_message;
}

/// One figure a line: name, value, unit. A benchmark's counters are figures of their own, with their names as units;
/// one that is called "name unit" does not go by the name of its benchmark.
class Figures : public benchmark::BenchmarkReporter {
public:
    bool failed = false;

    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override
    {
        for (const Run& run : runs) {
            const std::string name = run.run_name.function_name;
            if (!failureOf(run).empty()) {
                std::printf("%s failed: %s\n", name.c_str(), failureOf(run).c_str());
                failed = true;
                continue;
            }
            if (run.counters.empty())
                std::printf("%s %.4g %s\n", name.c_str(), run.GetAdjustedRealTime(), GetTimeUnitString(run.time_unit));
            for (auto& [title, counter] : run.counters) {
                const std::string figure = title.find(' ') == title.npos ? name + " " + title : title;
                const size_t gap = figure.find(' ');
                std::printf("%s %.6g%s\n", figure.substr(0, gap).c_str(), double(counter), figure.substr(gap).c_str());
            }
        }
        std::fflush(stdout);
    }
};

int main(int count, char** arguments)
{
    benchmark::Initialize(&count, arguments);
    if (benchmark::ReportUnrecognizedArguments(count, arguments)) return 1;
    Figures figures;
    benchmark::RunSpecifiedBenchmarks(&figures);
    return figures.failed;
}
