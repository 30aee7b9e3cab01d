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
    double period = 0;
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
        quint64 id;
        {
            std::lock_guard guard(mutex_);
            id = ++lastId_;
            due_.emplace(std::pair(nowLocked() + std::max(0.0, seconds), id), Due{std::move(work), period});
        }
        wakeInTime();
        return Subscription([this, id] { remove(id); });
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
        // Counted from here, so that many frames add up without error.
        const double start = now();
        for (int frame = 1; now() < end; ++frame) {
            const double next = std::min(end, start + frame * Clock::frameTime);
            while (runFirstDueBy(next)) {}
            moveTo(next);
            runFrames();
        }
        while (runFirstDueBy(end)) {}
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

    void remove(quint64 id)
    {
        std::function<void()> released; // may own what ends other delays: let go outside the lock
        std::lock_guard guard(mutex_);
        for (auto entry = due_.begin(); entry != due_.end(); ++entry) {
            if (entry->first.second == id) {
                released = std::move(entry->second.work);
                due_.erase(entry);
                break;
            }
        }
        if (repeating_ == id)
            repeating_ = 0;
    }

    bool runFirstDueBy(double time)
    {
        std::function<void()> work;
        quint64 id;
        double period;
        double dueAt;
        {
            std::lock_guard guard(mutex_);
            if (due_.empty() || due_.begin()->first.first > time)
                return false;
            const auto first = due_.begin();
            dueAt = first->first.first;
            id = first->first.second;
            period = first->second.period;
            work = std::move(first->second.work);
            due_.erase(first);
            if (held_)
                held_ = std::max(*held_, dueAt);
            repeating_ = id;
        }
        work();
        if (period > 0) {
            std::lock_guard guard(mutex_);
            if (repeating_ == id)
                due_.emplace(std::pair(std::max(dueAt + period, nowLocked()), id), Due{std::move(work), period});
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
        while (runFirstDueBy(time)) {}
        if (!frames_.empty() && time >= nextFrame_ - 0.001) {
            nextFrame_ = std::max(nextFrame_ + Clock::frameTime, time);
            runFrames();
        }
        startTimer();
    }

    std::mutex mutex_;
    std::map<std::pair<double, quint64>, Due> due_;
    std::optional<double> held_;
    double offset_ = 0;
    quint64 lastId_ = 0;
    quint64 repeating_ = 0;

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
