/*
 * Keeps the one clock and a list of alarms that fall due on it. advanceClock only moves the time;
 * runTimers, called afterwards, runs what is due, earliest first. A Timer holds nothing but the id
 * of its alarm, and 0 means that it is not running.
 */
#include "platform/time/Timer.h"
#include "platform/core/Guard.h"
#include "platform/time/Clock.h"
#include <algorithm>
#include <memory>
#include <vector>

namespace {
struct Alarm {
    unsigned id;
    double due, interval;               // interval 0: once
    std::shared_ptr<std::function<void()>> call;
};
double time_ = 0;
unsigned lastId = 0;
auto& alarms = *new std::vector<Alarm>;         // outlives the timers that are stopped when the program ends

std::vector<Alarm>::iterator find(unsigned id)
{
    return std::find_if(alarms.begin(), alarms.end(), [&](const Alarm& a) { return a.id == id; });
}

unsigned set(double milliseconds, double interval, std::function<void()> call)
{
    alarms.push_back({++lastId, time_ + milliseconds, interval, std::make_shared<std::function<void()>>(std::move(call))});
    return lastId;
}
}

double deviceTime() { return time_; }
void advanceClock(double milliseconds) { time_ += milliseconds; }

void Timer::after(double milliseconds, std::function<void()> call)
{
    stop();
    id_ = set(milliseconds, 0, [this, call = std::move(call)] {
        // Cleared before the call, so that running() is already false in it and the call may start
        // this timer again.
        id_ = 0;
        call();
    });
}

void Timer::every(double milliseconds, std::function<void()> call)
{
    stop();
    // At least 1, because an interval of 0 would mark the alarm as one that rings once.
    id_ = set(milliseconds, std::max(milliseconds, 1.0), std::move(call));
}

void Timer::stop()
{
    if (id_ == 0) return;
    if (auto found = find(id_); found != alarms.end()) alarms.erase(found);
    id_ = 0;
}

void runTimers()
{
    const unsigned newest = lastId;     // what a call starts waits for the next frame
    for (;;) {
        Alarm* next = nullptr;
        for (Alarm& a : alarms)
            if (a.id <= newest && a.due <= time_ && (!next || a.due < next->due)) next = &a;
        if (!next) return;
        const auto call = next->call;   // the call may stop or restart its own timer
        // Counts from the due time, so late frames add no drift: due 1000, interval 1000, time
        // 1016 gives 2000. With an interval of 10 it would give 1010, already past; the alarm then
        // moves just beyond the present, which drops the missed calls and lets the loop end.
        if (next->interval > 0) next->due = std::max(next->due + next->interval, time_ + 1e-6);
        else alarms.erase(find(next->id));
        guarded("Timer", *call);
    }
}
