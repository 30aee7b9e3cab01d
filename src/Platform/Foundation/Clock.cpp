/*
 * Keeps timers sorted by due time and frame callbacks in a list, and lets one single-shot QTimer
 * on the main thread wake for whichever comes first. While the clock is held, that QTimer does
 * nothing and advance() runs the same callbacks at simulated times. The mutex guards the timers
 * and the time, while the frame callbacks belong to the main thread. Callbacks run without the
 * lock, so they can add or end timers themselves.
 */
#include "Platform/Foundation/Clock.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QTimer>

#include <chrono>
#include <list>
#include <map>
#include <mutex>
#include <optional>

namespace {

struct Timer
{
    std::function<void()> work;
    double period;
    double time;
    quint64 id; // creation order; breaks ties between equal times
    bool ended = false;

    // The map is sorted by this, so time may change only while the timer is outside the map.
    std::pair<double, quint64> key() const { return {time, id}; }
};

struct FrameCallback
{
    std::function<void()> work;
    FrameStage stage;
    bool ended = false;
};

class Schedule
{
public:
    static Schedule &shared()
    {
        // Never destroyed, so the callbacks below can capture a plain pointer to it.
        static Schedule *schedule = new Schedule;
        return *schedule;
    }

    double now()
    {
        std::lock_guard guard(mutex_);
        return nowLocked();
    }

    Subscription add(double seconds, std::function<void()> work, double period)
    {
        // A weak reference, because a one-shot timer is released once it has run. Ending its
        // subscription later does nothing.
        std::weak_ptr<Timer> added;
        {
            std::lock_guard guard(mutex_);
            const double time = nowLocked() + std::max(0.0, seconds);
            const auto timer = std::make_shared<Timer>(Timer{std::move(work), period, time, ++lastId_});
            timers_.emplace(timer->key(), timer);
            added = timer;
        }
        // Called after the lock is released, because startTimer() locks the same mutex.
        wakeInTime();
        return Subscription([this, added] {
            if (const auto timer = added.lock())
                remove(*timer);
        });
    }

    Subscription addFrame(std::function<void()> work, FrameStage stage)
    {
        auto frame = std::make_shared<FrameCallback>(FrameCallback{std::move(work), stage});
        frames_.push_back(frame);
        wakeInTime();
        return Subscription([this, frame] {
            // runFrames() goes through a copy of the list, so removal alone wouldn't stop a
            // callback later in the same frame.
            frame->ended = true;
            frames_.remove(frame);
        });
    }

    bool cancelAll()
    {
        decltype(timers_) timers; // destroyed outside the lock
        const auto frames = std::exchange(frames_, {});
        std::lock_guard guard(mutex_);
        timers.swap(timers_);
        return !timers.empty() || !frames.empty();
    }

    bool hasFrames() const { return !frames_.empty(); }

    void hold()
    {
        std::lock_guard guard(mutex_);
        // Holding a held clock changes nothing, because nowLocked() then returns the held time.
        held_ = nowLocked();
    }

    void resume()
    {
        {
            std::lock_guard guard(mutex_);
            if (!held_)
                return;
            const double pausedAt = *held_;
            held_.reset();
            // Time continues where it was held. If it was held at 100 and the running clock would
            // now say 130, the offset falls by 30 and the time is 100 again.
            offset_ += pausedAt - nowLocked();
        }
        wakeInTime();
    }

    void advance(double seconds)
    {
        // The clock must be held, because moveTo() reads the held time. From time 0, advance(0.04)
        // runs frames at 0.0167, 0.0333 and 0.04, each after the timers due by then.
        const double end = now() + seconds;
        // Frame times are computed from the start, so that rounding errors don't accumulate.
        const double start = now();
        for (int frame = 1; now() < end; ++frame) {
            const double next = std::min(end, start + frame * Clock::frameTime);
            while (runFirstTimerDueBy(next)) {
            }
            moveTo(next);
            runFrames();
        }
        // Runs timers that the last frame has added for this moment. For advance(0), which has no
        // frame, it runs those already due.
        while (runFirstTimerDueBy(end)) {
        }
    }

private:
    // The caller holds the mutex.
    double nowLocked() const
    {
        if (held_)
            return *held_;
        const auto since = std::chrono::steady_clock::now().time_since_epoch();
        return std::chrono::duration<double>(since).count() + offset_;
    }

    void moveTo(double time)
    {
        std::lock_guard guard(mutex_);
        held_ = std::max(*held_, time);
    }

    // The caller keeps a reference so that the callback is destroyed outside the lock: it may own other timers.
    void remove(Timer &timer)
    {
        std::lock_guard guard(mutex_);
        timer.ended = true;
        timers_.erase(timer.key());
    }

    bool runFirstTimerDueBy(double time)
    {
        std::shared_ptr<Timer> timer;
        {
            std::lock_guard guard(mutex_);
            if (timers_.empty() || timers_.begin()->second->time > time)
                return false;
            // Taken out of the map before it runs, so that a nested call can't run it again and
            // its time can change.
            timer = timers_.begin()->second;
            timers_.erase(timers_.begin());
            if (held_)
                held_ = std::max(*held_, timer->time);
        }
        timer->work();
        if (timer->period > 0) {
            std::lock_guard guard(mutex_);
            // A late timer doesn't catch up on each missed run: with a period of 60, one due at
            // 100 but run at 250 is next due at 250, not at 160.
            timer->time = std::max(timer->time + timer->period, nowLocked());
            // The callback may have ended its own subscription, when the timer wasn't in the map
            // to be erased.
            if (!timer->ended)
                timers_.emplace(timer->key(), timer);
        }
        return true;
    }

    void runFrames()
    {
        for (const FrameStage stage : {FrameStage::Move, FrameStage::Paint}) {
            // Copied anew for each stage, so a painter that a Move callback adds still runs in
            // this frame.
            const auto frames = frames_;
            for (const auto &frame : frames) {
                if (frame->stage == stage && !frame->ended)
                    frame->work();
            }
        }
    }

    void wakeInTime()
    {
        // A QTimer has to be started on its own thread.
        const DispatchQueue main = DispatchQueue::main();
        if (main.isCurrent())
            startTimer();
        else
            main.async([this] { startTimer(); });
    }

    void startTimer()
    {
        double wait;
        {
            std::lock_guard guard(mutex_);
            // Nothing to wait for. resume() and new callbacks call this again.
            if (held_ || (timers_.empty() && frames_.empty()))
                return;
            const double now = nowLocked();
            wait = timers_.empty() ? Clock::frameTime : timers_.begin()->first.first - now;
            if (!frames_.empty())
                wait = std::min(wait, std::max(0.0, nextFrame_ - now));
        }
        if (!qtTimer_) {
            qtTimer_ = new QTimer;
            qtTimer_->setSingleShot(true);
            qtTimer_->setTimerType(Qt::PreciseTimer);
            QObject::connect(qtTimer_, &QTimer::timeout, qtTimer_, [this] { tick(); });
        }
        // Rounded up, so that it doesn't fire before the callback is due: 0.0123 seconds become 13
        // ms. Starting it again replaces the previous wait.
        qtTimer_->start(int(std::ceil(std::max(0.0, wait) * 1000)));
    }

    void tick()
    {
        {
            std::lock_guard guard(mutex_);
            // A timeout from before hold() can still arrive.
            if (held_)
                return;
        }
        // Read once, so timers that callbacks add for a later time wait for the next tick instead
        // of prolonging this loop.
        const double time = now();
        while (runFirstTimerDueBy(time)) {
        }
        if (!frames_.empty() && time >= nextFrame_ - 0.001) {
            // Keeps a steady rhythm after a small delay but skips frames after a long one. If a
            // frame was due at 10, running it at 10.005 makes the next one due at 10.0167, and
            // running it at 10.5 makes it 10.5.
            nextFrame_ = std::max(nextFrame_ + Clock::frameTime, time);
            runFrames();
        }
        startTimer();
    }

    std::mutex mutex_;
    std::map<std::pair<double, quint64>, std::shared_ptr<Timer>> timers_;
    std::optional<double> held_;
    double offset_ = 0;
    quint64 lastId_ = 0;

    std::list<std::shared_ptr<FrameCallback>> frames_; // main thread
    double nextFrame_ = 0;
    QTimer *qtTimer_ = nullptr;
};

} // namespace

double Clock::now()
{
    return Schedule::shared().now();
}

Subscription Clock::after(double seconds, std::function<void()> work)
{
    // The period 0 marks a timer that runs once.
    return Schedule::shared().add(seconds, std::move(work), 0);
}

Subscription Clock::every(double seconds, std::function<void()> work)
{
    return Schedule::shared().add(seconds, std::move(work), seconds);
}

Subscription Clock::eachFrame(std::function<void()> work, FrameStage stage)
{
    return Schedule::shared().addFrame(std::move(work), stage);
}

bool Clock::isMoving()
{
    return Schedule::shared().hasFrames();
}

bool Clock::cancelAll()
{
    return Schedule::shared().cancelAll();
}

void Clock::hold()
{
    Schedule::shared().hold();
}

void Clock::resume()
{
    Schedule::shared().resume();
}

void Clock::advance(double seconds)
{
    Schedule::shared().advance(seconds);
}
