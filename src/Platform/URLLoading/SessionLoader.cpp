/*
 * Decides when the tasks of a URL session run, how many run at once and which of them outlive the
 * process. The thread-safe methods post their work to the loading thread, where the jobs, the
 * network manager and the set of restored tasks are used without a lock; mutex_ covers just the
 * delegate and its queue. A task gets a Job at its first resume, suspend or cancel. After a
 * change, jobChanged() starts waiting jobs while connections are free and saves the list, and
 * didNotify() removes a job once its result is delivered.
 */
#include "Platform/URLLoading/SessionLoader.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/URLLoading/Job.h"
#include "Platform/URLLoading/LoadingThread.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QDir>
#include <QNetworkAccessManager>
#include <QTimer>

#include <future>
#include <set>

namespace {

QString folder()
{
    const QString path = AppFolders::applicationSupport() + "/BackgroundSessions";
    AppFolders::make(path);
    return path;
}

QString fileFor(const QString &identifier)
{
    // Dots are encoded as well as slashes, so "../a" becomes "%2E%2E%2Fa", a plain name inside the
    // folder. A leading dot would also hide the file from the listing in backgroundIdentifiers().
    return folder() + u'/' + QString::fromLatin1(QUrl::toPercentEncoding(identifier, {}, "."));
}

// Deferred: Qt's destructor waits for its connections, which may be waiting for our certificate check.
void closeSoon(QNetworkAccessManager *manager)
{
    // The last owner may let go on another thread, so the timer is started from the loading
    // thread.
    LoadingThread::run([manager] { QTimer::singleShot(1000, manager, &QObject::deleteLater); });
}

} // namespace

// The loaders that have been given a task. Its destruction drops their transfers without callbacks, as the end of the
// process would.
class SessionLoader::Running
{
public:
    static void add(const std::shared_ptr<SessionLoader> &loader)
    {
        Running &running = shared();
        std::lock_guard guard(running.mutex_);
        // A weak pointer keeps its place in the set after its loader is gone, so expired entries
        // would pile up.
        std::erase_if(running.loaders_, [](const auto &known) { return known.expired(); });
        running.loaders_.insert(loader);
    }

    // On the loading thread.
    static bool isAnyLoading()
    {
        Running &running = shared();
        std::lock_guard guard(running.mutex_);
        return std::ranges::any_of(running.loaders_, [](const auto &known) {
            const auto loader = known.lock();
            return loader && loader->isLoading();
        });
    }

    // Blocks until the loading thread has emptied the loaders, because the posted task uses this
    // object and the local callbacks.
    ~Running()
    {
        std::vector<std::any> callbacks; // may own screens, so they are destroyed on this thread
        // Shared with the task, since set_value() may still be returning when wait() ends and this
        // frame goes away.
        const auto stopped = std::make_shared<std::promise<void>>();
        LoadingThread::run([this, stopped, &callbacks] {
            for (const auto &known : loaders_) {
                if (const auto loader = known.lock()) {
                    for (const auto &[identifier, job] : loader->jobs_)
                        callbacks.push_back(job->takeCallbacks());
                    loader->jobs_.clear();
                    // The local pointer still holds the loader, so giving up its reference to
                    // itself can't destroy it here.
                    loader->busy_.reset();
                }
            }
            stopped->set_value();
        });
        stopped->get_future().wait();
    }

private:
    static Running &shared()
    {
        return Singletons::get<Singletons::Lifetime::Activity>([] { return Running(); });
    }

    std::mutex mutex_;
    // Ordered by owner, which stays the same after a loader has expired.
    std::set<std::weak_ptr<SessionLoader>, std::owner_less<>> loaders_;
};

// Without an identifier, each call makes a separate loader. With one, a loader that is still alive
// is returned as it is, and the configuration passed in is ignored.
std::shared_ptr<SessionLoader> SessionLoader::make(const URLSessionConfiguration &configuration)
{
    const QString &identifier = configuration.backgroundIdentifier;
    if (identifier.isEmpty())
        return std::shared_ptr<SessionLoader>(new SessionLoader(configuration));
    static std::mutex mutex;
    // Never freed, so static destruction at exit can't remove it before a late call.
    static auto *background = new std::map<QString, std::weak_ptr<SessionLoader>>;
    std::lock_guard guard(mutex);
    std::weak_ptr<SessionLoader> &known = (*background)[identifier];
    std::shared_ptr<SessionLoader> loader = known.lock();
    if (!loader) {
        loader.reset(new SessionLoader(configuration));
        known = loader;
        // The loader owns this subscription, so the observer holds it weakly; a strong reference
        // would be a cycle that keeps it alive forever.
        loader->networkChanged_ =
            NotificationCenter::observe(NetworkMonitor::changedNotification(), [weak = known](const Notification &) {
                LoadingThread::run([weak] {
                    if (const auto loader = weak.lock())
                        loader->networkChanged();
                });
            });
        Running::add(loader);
        LoadingThread::run([loader] { loader->restore(); });
    }
    return loader;
}

SessionLoader::SessionLoader(URLSessionConfiguration configuration) : configuration_(std::move(configuration))
{
    // Start from the current time, so that a background session doesn't reuse task identifiers from an earlier run.
    if (isBackground())
        lastIdentifier_ = QDateTime::currentMSecsSinceEpoch();
}

QStringList SessionLoader::backgroundIdentifiers()
{
    QStringList identifiers = QDir(folder()).entryList(QDir::Files);
    for (QString &identifier : identifiers)
        identifier = QUrl::fromPercentEncoding(identifier.toLatin1());
    return identifiers;
}

bool SessionLoader::isAnyLoading()
{
    // Job states belong to the loading thread, so the question is asked there while the caller
    // waits.
    std::promise<bool> answer;
    LoadingThread::run([&] { answer.set_value(Running::isAnyLoading()); });
    return answer.get_future().get();
}

// A background session keeps a task without limit, while there is no network or no delegate.
bool SessionLoader::isLoading() const
{
    // In a foreground session a waiting job or an undelivered result counts too; in a background
    // session just a running transfer does.
    return std::ranges::any_of(jobs_, [this](const auto &entry) {
        const Job::State state = entry.second->state();
        return state == Job::State::Loading || (!isBackground() && state != Job::State::Suspended);
    });
}

void SessionLoader::setListener(Weak<URLSessionDelegate> delegate, DispatchQueue queue)
{
    {
        std::lock_guard guard(mutex_);
        delegate_ = std::move(delegate);
        queue_ = std::move(queue);
    }
    // Results that arrived without a delegate stay in jobs_ as finished, so they are offered again
    // to the new one.
    LoadingThread::run([loader = shared_from_this()] {
        for (const auto &[identifier, job] : loader->jobs_) {
            if (job->state() == Job::State::Finished)
                job->notify();
        }
    });
}

std::shared_ptr<URLSessionDelegate> SessionLoader::delegate() const
{
    std::lock_guard guard(mutex_);
    return delegate_.lock();
}

DispatchQueue SessionLoader::queue() const
{
    std::lock_guard guard(mutex_);
    return queue_;
}

qint64 SessionLoader::newIdentifier()
{
    return ++lastIdentifier_;
}

void SessionLoader::resume(const std::shared_ptr<URLSessionTask> &task)
{
    change(task, &Job::resume);
}

void SessionLoader::suspend(const std::shared_ptr<URLSessionTask> &task)
{
    change(task, &Job::suspend);
}

void SessionLoader::cancel(const std::shared_ptr<URLSessionTask> &task,
                           std::function<void(const QByteArray &)> resumeData)
{
    change(task, [resumeData = std::move(resumeData)](Job &job) {
        const QByteArray data = job.cancel(resumeData != nullptr);
        if (resumeData)
            resumeData(data);
    });
}

// Runs the given change on the task's job, which is made here if the task has none yet. The job
// must be in jobs_ before the change, so that jobChanged() can then schedule and save it.
void SessionLoader::change(const std::shared_ptr<URLSessionTask> &task, std::function<void(Job &)> change)
{
    Running::add(shared_from_this());
    LoadingThread::run([loader = shared_from_this(), task, change = std::move(change)] {
        auto job = loader->jobs_.find(task->identifier());
        if (job == loader->jobs_.end()) {
            auto made = std::make_unique<Job>(*loader, task);
            if (made->state() == Job::State::Finished)
                return change(*made); // its outcome has been delivered
            job = loader->jobs_.emplace(task->identifier(), std::move(made)).first;
            loader->busy_ = loader;
        }
        change(*job->second);
        loader->jobChanged();
    });
}

std::shared_ptr<QNetworkAccessManager> SessionLoader::manager()
{
    // Its connections die with their network, and a request on a dead one would wait for its timeout.
    const NetworkState network = NetworkMonitor::state();
    // The new state is stored even if a manager exists, so one change of network replaces the
    // manager once. Transfers that still run share the old one, which is closed after the last of
    // them lets go.
    if (std::exchange(network_, network) != network || !manager_)
        manager_.reset(new QNetworkAccessManager(LoadingThread::context()), closeSoon);
    return manager_;
}

bool SessionLoader::mayLoad(const URLRequest &request) const
{
    return NetworkMonitor::reaches(request.url.host())
        && (configuration_.allowsCellularAccess || !NetworkMonitor::state().isCellular());
}

void SessionLoader::networkChanged()
{
    // A redirect isn't considered here: the original request decides whether a job may go on.
    for (const auto &[identifier, job] : jobs_) {
        if (job->state() == Job::State::Loading && !mayLoad(job->task().originalRequest()))
            job->interrupt();
    }
    jobChanged();
}

void SessionLoader::jobChanged()
{
    // Each start has to take its job out of the waiting state, or nextJob() would return it again.
    while (Job *next = nextJob())
        next->start();
    save();
}

// The waiting job with the highest priority, if a connection is free.
Job *SessionLoader::nextJob() const
{
    // With a limit of 4 and four transfers on the current network, nothing starts. After a switch
    // of network those four no longer count, so four more may start beside them.
    int loading = 0;
    Job *next = nullptr;
    for (const auto &[identifier, job] : jobs_) {
        // Those of a former network have other connections.
        if (job->state() == Job::State::Loading && job->network() == NetworkMonitor::state())
            ++loading;
        const bool isReady =
            job->state() == Job::State::Waiting && (!isBackground() || mayLoad(job->task().originalRequest()));
        // The comparison is strict and the map is sorted by identifier, so among equal priorities
        // the oldest task wins.
        if (isReady && (!next || job->task().priority() > next->task().priority()))
            next = job.get();
    }
    return loading < configuration_.simultaneousTransfers ? next : nullptr;
}

void SessionLoader::didNotify(qint64 identifier, bool wasDelivered)
{
    // The job may have been dropped while its notification was under way.
    if (!jobs_.contains(identifier))
        return;
    Job &job = *jobs_.at(identifier);
    // An undelivered background result stays in jobs_, and thus in the saved file, until a
    // delegate takes it.
    if (isBackground() && !wasDelivered) {
        job.deliveryFailed();
        if (delegate()) // a delegate was set in the meantime
            job.notify();
        return;
    }
    job.removeFile();
    jobs_.erase(identifier);
    // With 5 and 9 restored, delivering 5 leaves 9, and delivering 9 sends the event. Later tasks
    // aren't in the set, so they don't send it again.
    if (restored_.erase(identifier) > 0 && restored_.empty())
        queue().async([loader = shared_from_this()] {
            if (const auto delegate = loader->delegate())
                delegate->sessionDidFinishEvents(loader->configuration_.backgroundIdentifier);
        });
    jobChanged();
    if (!jobs_.empty())
        return;
    if (isBackground())
        manager_ = nullptr;
    // This may be the last reference, so it is released in a later task and not while a method of
    // the loader is running.
    LoadingThread::run([last = std::move(busy_)] {});
}

void SessionLoader::restore()
{
    const QVariant saved = PropertyList::readFile(fileFor(configuration_.backgroundIdentifier));
    for (const QVariant &fields : saved.toList()) {
        std::unique_ptr<Job> job = Job::restored(*this, fields.toMap());
        const qint64 identifier = job->task().identifier();
        lastIdentifier_ = std::max(lastIdentifier_.load(), identifier);
        restored_.insert(identifier);
        jobs_.emplace(identifier, std::move(job));
        // Set only if a job was restored; otherwise nothing would ever release the loader.
        busy_ = shared_from_this();
    }
    jobChanged();
}

// Rewrites the whole list each time. An empty list removes the file, so that
// backgroundIdentifiers() no longer names the session. A failed write is only logged, and the jobs
// carry on in memory.
void SessionLoader::save() const
{
    if (!isBackground())
        return;
    const QString file = fileFor(configuration_.backgroundIdentifier);
    QVariantList saved;
    for (const auto &[identifier, job] : jobs_)
        saved.append(job->saved());
    if (saved.isEmpty())
        QFile::remove(file);
    else if (const Error error = PropertyList::writeFile(file, saved))
        qWarning("The tasks of a background session could not be written: %s", qPrintable(error.message()));
}
