#include <benchmark/benchmark.h>
#include <cstdio>

/// One figure a line: name, value, unit. A benchmark's counters are figures of their own, with their names as units.
class Figures : public benchmark::BenchmarkReporter {
public:
    bool ReportContext(const Context&) override { return true; }
    void ReportRuns(const std::vector<Run>& runs) override
    {
        for (const Run& run : runs) {
            const std::string name = run.run_name.function_name;
            if (run.error_occurred) {
                std::printf("%s failed: %s\n", name.c_str(), run.error_message.c_str());
                continue;
            }
            if (run.counters.empty())
                std::printf("%s %.4g %s\n", name.c_str(), run.GetAdjustedRealTime(), GetTimeUnitString(run.time_unit));
            for (auto& [unit, counter] : run.counters) std::printf("%s %.6g %s\n", name.c_str(), double(counter), unit.c_str());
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
}
