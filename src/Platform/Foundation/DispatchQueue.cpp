/*
 * Starts the tasks of each queue in order, up to the queue's width at a time, on a thread pool
 * shared by all queues. A task that ends calls wake(), which starts the next ones. The main queue
 * instead posts an event to Qt's event loop and runs its tasks there. Each thread records the
 * queues whose tasks it is running, so that sync() can refuse a call that would wait for itself.
 * No queue or pool mutex is held while a task runs, so tasks can dispatch more work.
 */
#include "Platform/Foundation/DispatchQueue.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/WorkerActivity.h"

#include <QCoreApplication>
#include <QEvent>
#include <QThread>

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <map>
#include <thread>

namespace {

// The thread pool shared by all queues.
class Workers
{
public:
    static Workers &shared()
    {
        static Workers *workers = new Workers; // leaked: static destructors may still dispatch work
        return *workers;
    }

    void run(std::function<void()> task)
    {
        // Declared before the guard, so that these threads are joined after the mutex is released.
        // A thread needs the mutex until it leaves serve().
        Threads ended;
        {
            std::lock_guard guard(mutex_);
            ended.swap(ended_);
            tasks_.push_back(std::move(task));
            // Grow the pool, so that tasks blocked on other queues don't starve them.
            if (idle_ < tasks_.size() && threads_.size() < 64) {
                // With one idle thread and two waiting tasks, this starts another. The new thread
                // can't enter its loop before the mutex is released, so it is already in threads_
                // when it looks for itself there.
                std::jthread thread([this] { serve(); });
                const auto id = thread.get_id();
                threads_.emplace(id, std::move(thread));
            }
        }
        wake_.notify_one();
    }

    void waitUntilIdle(std::chrono::seconds timeout)
    {
        std::unique_lock lock(mutex_);
        // A thread counts as idle only while it waits in serve(). After the timeout this returns
        // all the same, without telling the caller.
        becameIdle_.wait_for(lock, timeout, [this] { return tasks_.empty() && idle_ == threads_.size(); });
    }

    bool areBusy()
    {
        std::lock_guard guard(mutex_);
        return !tasks_.empty() || idle_ < threads_.size();
    }

private:
    using Threads = std::map<std::thread::id, std::jthread>; // joins them when destroyed

    // Tasks still running at exit would use destroyed statics. So would a thread that ends then: Qt could no longer
    // free the fonts that the thread has used.
    Workers()
    {
        qAddPostRoutine([] { shared().close(); });
    }

    void close()
    {
        // First lets the tasks finish, then asks the waiting threads to leave. Both waits are
        // limited, so a stuck task can't block the exit here for ever.
        waitUntilIdle(std::chrono::seconds(5));
        Threads ended;
        std::unique_lock lock(mutex_);
        isClosing_ = true;
        wake_.notify_all();
        becameIdle_.wait_for(lock, std::chrono::seconds(1), [this] { return threads_.empty(); });
        // If it stayed set, a thread started later would never sleep: the wait in serve() would
        // return at once, and isClosed_ would send it round the loop again.
        isClosing_ = false;
        isClosed_ = true;
        // Joined at the end of the function, when the mutex is free.
        ended.swap(ended_);
        lock.unlock();
    }

    void serve()
    {
        std::unique_lock lock(mutex_);
        for (;;) {
            ++idle_;
            becameIdle_.notify_all();
            // A thread without work for five seconds leaves the pool.
            wake_.wait_for(lock, std::chrono::seconds(5), [this] { return !tasks_.empty() || isClosing_; });
            --idle_;
            if (tasks_.empty()) {
                // Once the pool is closed, threads stay, because one that ends so late would use
                // destroyed statics.
                if (isClosed_)
                    continue;
                // A thread can't join itself, so it leaves its handle for the next run() or
                // close().
                ended_.insert(threads_.extract(std::this_thread::get_id()));
                becameIdle_.notify_all();
                return;
            }
            auto task = std::move(tasks_.front());
            tasks_.pop_front();
            lock.unlock();
            task();
            // Destroys what the task captured while the mutex is free, because a destructor may
            // dispatch work. The thread doesn't count as idle until that is done.
            task = nullptr;
            lock.lock();
        }
    }

    std::mutex mutex_;
    std::condition_variable wake_, becameIdle_;
    std::deque<std::function<void()>> tasks_;
    size_t idle_ = 0;
    Threads threads_, ended_;
    bool isClosing_ = false, isClosed_ = false;
};

} // namespace

bool areWorkersBusy()
{
    return Workers::shared().areBusy();
}

class DispatchQueue::Queue : public std::enable_shared_from_this<Queue>
{
public:
    Queue(const char *name, size_t width) : name(name), width_(width) {}
    virtual ~Queue() = default;

    struct Work
    {
        std::function<void()> run;
        bool isBarrier = false;
    };

    void add(Work work)
    {
        {
            std::lock_guard guard(mutex_);
            waiting_.push_back(std::move(work));
        }
        wake();
    }

    // Runs the task on the calling thread if the queue is idle. Returns false otherwise.
    virtual bool runHere(const std::function<void()> &work)
    {
        {
            std::lock_guard guard(mutex_);
            if (running_ > 0 || !waiting_.empty())
                return false;
            // Claimed under the same lock as the check, so a queue of width 1 can't start another
            // task meanwhile, and a barrier waits for this one.
            ++running_;
        }
        run(work);
        return true;
    }

    std::deque<Work> takeWaiting()
    {
        std::lock_guard guard(mutex_);
        // The caller runs or destroys these without the lock. They don't count as running.
        return std::exchange(waiting_, {});
    }

    virtual bool isCurrent() const { return RunningTask::current && RunningTask::current->queue == this; }

    // Whether this thread is inside one of the queue's tasks, even if that task is waiting for another queue.
    virtual bool isBusyHere() const
    {
        // If a task of queue A calls sync() on an idle queue B, B's task runs on the same thread.
        // B is then current, but A is busy here too, and waiting for A would never end.
        const RunningTask *task = RunningTask::current;
        while (task && task->queue != this)
            task = task->outer;
        return task;
    }

    const char *const name;

protected:
    // The stack of queues whose tasks this thread is running, innermost first.
    struct RunningTask
    {
        const Queue *queue;
        const RunningTask *outer;
        static thread_local const RunningTask *current;
    };

    virtual void wake()
    {
        std::lock_guard guard(mutex_);
        // Takes the pool's mutex while holding the queue's. The pool never calls a queue with its
        // own mutex locked, so the order can't reverse.
        while (canStart()) {
            auto work = std::make_shared<Work>(std::move(waiting_.front()));
            waiting_.pop_front();
            ++running_;
            isBarrierRunning_ = work->isBarrier;
            // The task keeps the queue alive until it has ended. Its function is destroyed right
            // after the call, before the queue counts it as finished, so a following barrier finds
            // its captures gone.
            Workers::shared().run(
                [self = shared_from_this(), work] { self->run([&] { std::exchange(work->run, nullptr)(); }); });
        }
    }

    std::mutex mutex_;
    std::deque<Work> waiting_;

private:
    void run(const std::function<void()> &work)
    {
        // Lives on the stack of this call and links to the task around it, which becomes current
        // again afterwards.
        const RunningTask task{this, RunningTask::current};
        RunningTask::current = &task;
        work();
        RunningTask::current = task.outer;
        {
            std::lock_guard guard(mutex_);
            --running_;
            // A barrier runs alone, so if this was set, the task that has just ended was the
            // barrier.
            isBarrierRunning_ = false;
        }
        // Locks the mutex itself, so it has to follow the block above.
        wake();
    }

    bool canStart() const
    {
        // The caller holds the mutex. Only the first task is considered: with a width of 4 and
        // three tasks running, a barrier in front waits for all three, and the tasks behind it
        // wait too.
        return !waiting_.empty() && running_ < width_ && !isBarrierRunning_
            && (!waiting_.front().isBarrier || running_ == 0);
    }

    const size_t width_;
    size_t running_ = 0;
    bool isBarrierRunning_ = false;
};

thread_local const DispatchQueue::Queue::RunningTask *DispatchQueue::Queue::RunningTask::current = nullptr;

namespace {

// Wakes the main queue from any thread.
class MainLoop : public QObject
{
public:
    explicit MainLoop(std::function<void()> drain) : drain_(std::move(drain))
    {
        // Qt delivers events on the thread an object lives in, so this makes drain_ run on the
        // application's thread.
        if (QCoreApplication::instance())
            moveToThread(QCoreApplication::instance()->thread());
    }

    void customEvent(QEvent *) override { drain_(); }

private:
    std::function<void()> drain_;
};

} // namespace

DispatchQueue::DispatchQueue(const char *name) : queue_(std::make_shared<Queue>(name, 1)) {}

DispatchQueue DispatchQueue::main()
{
    class MainQueue : public Queue
    {
    public:
        MainQueue() : Queue("main", 1), loop_(new MainLoop([this] { drain(); })) {}

        // Work from other threads always has to go through the event loop, and sync() refuses
        // calls from the main thread before it gets here.
        bool runHere(const std::function<void()> &) override { return false; }
        // False while the main thread runs a task of another queue inside sync(). The main queue's
        // own tasks aren't recorded in RunningTask.
        bool isCurrent() const override { return isBusyHere() && !RunningTask::current; }
        bool isBusyHere() const override { return QThread::currentThread() == loop_->thread(); }

    protected:
        // Each added task posts an event. The first one may drain several tasks, and the later
        // ones then find nothing to do.
        void wake() override { QCoreApplication::postEvent(loop_, new QEvent(QEvent::User)); }

    private:
        void drain()
        {
            // Run only the tasks queued so far, so that tasks that dispatch more tasks don't starve the event loop.
            for (Work &work : takeWaiting())
                work.run();
        }

        MainLoop *loop_;
    };
    static const auto *queue = new DispatchQueue(std::make_shared<MainQueue>());
    return *queue;
}

// Creates the queue with the application object, on the main thread and before there are others.
static void createMainQueue()
{
    std::ignore = DispatchQueue::main();
}
Q_COREAPP_STARTUP_FUNCTION(createMainQueue)

DispatchQueue DispatchQueue::background()
{
    // hardware_concurrency() may return 0 if the number is unknown, and a queue of width 0 would
    // never start a task.
    static const auto *queue =
        new DispatchQueue(std::make_shared<Queue>("background", std::max(2u, std::thread::hardware_concurrency())));
    return *queue;
}

void DispatchQueue::waitForBackgroundWork()
{
    // Tests destroy the singletons after this, and rendering a map takes long under a sanitizer.
    Workers::shared().waitUntilIdle(std::chrono::minutes(1));
}

bool DispatchQueue::discardMainQueueWork()
{
    // The tasks are destroyed without being run. The result tells whether there were any.
    return !main().queue_->takeWaiting().empty();
}

void DispatchQueue::async(std::function<void()> work) const
{
    queue_->add({std::move(work)});
}

void DispatchQueue::barrier(std::function<void()> work) const
{
    // Waits for the tasks before it and holds back those after it. On a queue of width 1 this is
    // the same as async().
    queue_->add({std::move(work), true});
}

bool DispatchQueue::sync(const std::function<void()> &work) const
{
    if (queue_->isBusyHere()) {
        qWarning("sync() called on queue %s from the same queue; the task was not run", name());
        return false;
    }
    // An idle queue runs the task on the calling thread, which saves a thread switch.
    if (const auto queue = queue_; queue->runHere(work)) // the task may destroy this queue
        return true;
    std::mutex mutex;
    std::condition_variable finished;
    bool done = false;
    // Capturing by reference works because this function doesn't return before the task is done.
    queue_->add({[&] {
        work();
        // Held during the notification, so the waiting thread can't return and destroy the
        // condition variable while it is in use.
        std::lock_guard guard(mutex);
        done = true;
        finished.notify_one();
    }});
    std::unique_lock lock(mutex);
    finished.wait(lock, [&] { return done; });
    return true;
}

Subscription DispatchQueue::after(double seconds, std::function<void()> work) const
{
    // Ending the subscription stops the timer, but the task may already be waiting in the queue.
    // It therefore checks this flag just before it runs; a task that has started isn't
    // interrupted.
    auto cancelled = std::make_shared<std::atomic<bool>>(false);
    // The clock fires on the main thread and only passes the task on. The copy of the queue keeps
    // it alive until then.
    Subscription delay = Clock::after(seconds, [queue = *this, cancelled, work = std::move(work)] {
        queue.async([cancelled, work] {
            if (!*cancelled)
                work();
        });
    });
    auto held = std::make_shared<Subscription>(std::move(delay));
    return Subscription([cancelled, held] {
        *cancelled = true;
        held->end();
    });
}

bool DispatchQueue::isCurrent() const
{
    return queue_->isCurrent();
}

const char *DispatchQueue::name() const
{
    return queue_->name;
}
