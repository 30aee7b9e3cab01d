#include "Platform/Foundation/Clock.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QTimer>

#include <chrono>
#include <list>
#include <map>
#include <mutex>
#include <optional>

namespace {

struct Due
{
    std::function<void()> work;
    double period;
    double time;
    quint64 id; // creation order; breaks ties between equal times
    bool ended = false;

    std::pair<double, quint64> place() const { return {time, id}; }
};

struct Frame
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
        std::weak_ptr<Due> added;
        {
            std::lock_guard guard(mutex_);
            const double time = nowLocked() + std::max(0.0, seconds);
            const auto due = std::make_shared<Due>(Due{std::move(work), period, time, ++lastId_});
            due_.emplace(due->place(), due);
            added = due;
        }
        wakeInTime();
        return Subscription([this, added] {
            if (const auto due = added.lock())
                remove(*due);
        });
    }

    Subscription addFrame(std::function<void()> work, FrameStage stage)
    {
        auto frame = std::make_shared<Frame>(Frame{std::move(work), stage});
        frames_.push_back(frame);
        wakeInTime();
        return Subscription([this, frame] {
            frame->ended = true;
            frames_.remove(frame);
        });
    }

    bool cancelAll()
    {
        decltype(due_) timers; // destroyed outside the lock
        const auto frames = std::exchange(frames_, {});
        std::lock_guard guard(mutex_);
        timers.swap(due_);
        return !timers.empty() || !frames.empty();
    }

    bool hasFrames() const { return !frames_.empty(); }

    void hold()
    {
        std::lock_guard guard(mutex_);
        held_ = nowLocked();
    }

    void resume()
    {
        {
            std::lock_guard guard(mutex_);
            if (!held_)
                return;
            const double stoodAt = *held_;
            held_.reset();
            offset_ += stoodAt - nowLocked();
        }
        wakeInTime();
    }

    void advance(double seconds)
    {
        const double end = now() + seconds;
        // Frame times are computed from the start, so that rounding errors don't accumulate.
        const double start = now();
        for (int frame = 1; now() < end; ++frame) {
            const double next = std::min(end, start + frame * Clock::frameTime);
            while (runFirstDueBy(next)) {
            }
            moveTo(next);
            runFrames();
        }
        while (runFirstDueBy(end)) {
        }
    }

private:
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
    void remove(Due &due)
    {
        std::lock_guard guard(mutex_);
        due.ended = true;
        due_.erase(due.place());
    }

    bool runFirstDueBy(double time)
    {
        std::shared_ptr<Due> due;
        {
            std::lock_guard guard(mutex_);
            if (due_.empty() || due_.begin()->second->time > time)
                return false;
            due = due_.begin()->second;
            due_.erase(due_.begin());
            if (held_)
                held_ = std::max(*held_, due->time);
        }
        due->work();
        if (due->period > 0) {
            std::lock_guard guard(mutex_);
            due->time = std::max(due->time + due->period, nowLocked());
            if (!due->ended)
                due_.emplace(due->place(), due);
        }
        return true;
    }

    void runFrames()
    {
        for (const FrameStage stage : {FrameStage::Move, FrameStage::Paint}) {
            const auto frames = frames_;
            for (const auto &frame : frames) {
                if (frame->stage == stage && !frame->ended)
                    frame->work();
            }
        }
    }

    void wakeInTime()
    {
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
            if (held_ || (due_.empty() && frames_.empty()))
                return;
            const double now = nowLocked();
            wait = due_.empty() ? Clock::frameTime : due_.begin()->first.first - now;
            if (!frames_.empty())
                wait = std::min(wait, std::max(0.0, nextFrame_ - now));
        }
        if (!timer_) {
            timer_ = new QTimer;
            timer_->setSingleShot(true);
            timer_->setTimerType(Qt::PreciseTimer);
            QObject::connect(timer_, &QTimer::timeout, timer_, [this] { tick(); });
        }
        timer_->start(int(std::ceil(std::max(0.0, wait) * 1000)));
    }

    void tick()
    {
        {
            std::lock_guard guard(mutex_);
            if (held_)
                return;
        }
        const double time = now();
        while (runFirstDueBy(time)) {
        }
        if (!frames_.empty() && time >= nextFrame_ - 0.001) {
            nextFrame_ = std::max(nextFrame_ + Clock::frameTime, time);
            runFrames();
        }
        startTimer();
    }

    std::mutex mutex_;
    std::map<std::pair<double, quint64>, std::shared_ptr<Due>> due_;
    std::optional<double> held_;
    double offset_ = 0;
    quint64 lastId_ = 0;

    std::list<std::shared_ptr<Frame>> frames_; // main thread
    double nextFrame_ = 0;
    QTimer *timer_ = nullptr;
};

} // namespace

double Clock::now()
{
    return Schedule::shared().now();
}

Subscription Clock::after(double seconds, std::function<void()> work)
{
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
