/*
 * Carries one task from waiting to its outcome. start() creates a transfer, whose events come back
 * through received(), sent(), redirected() and ended(). A download goes to file_, other bodies to
 * the outcome or straight to the delegate. interrupt() drops the transfer but keeps the file, so
 * the next start() can ask for the rest. finish() records the outcome and notify() hands it to the
 * task. saved() and restored() turn the job into a map and back.
 */
#include "Platform/URLLoading/Job.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/URLLoading/LoadingThread.h"
#include "Platform/URLLoading/MessageSerialization.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/URLLoading/SessionLoader.h"

#include <QDir>
#include <QUuid>

namespace {

using Kind = URLSessionTask::Kind;

// What is left of downloads during which the application ended.
bool removeAbandonedFiles(const QString &folder)
{
    // Deletes only files whose name is a UUID, as DownloadedFile names them, and leaves others in
    // the folder alone. It must run before a new download creates its file here, or it would
    // delete that too.
    const QDir files(folder);
    for (const QString &name : files.entryList(QDir::Files)) {
        if (!QUuid(name).isNull())
            QFile::remove(files.filePath(name));
    }
    return true;
}

QString folderFor(const SessionLoader &loader)
{
    if (!loader.isBackground()) {
        const QString folder = AppFolders::temporary();
        singleton([&] { return removeAbandonedFiles(folder); });
        return folder;
    }
    // A background download can be restored from its saved path, so its file must not lie in the
    // folder that is cleared above.
    const QString lasting = AppFolders::caches() + "/Downloads";
    AppFolders::make(lasting);
    return lasting;
}

QVariantMap fieldsOf(const URLSessionTask::Outcome &outcome)
{
    return {{"response", fieldsOf(outcome.response)},
            {"body", outcome.body},
            {"file", outcome.file},
            {"errorDomain", outcome.error.domain()},
            {"errorCode", outcome.error.code()},
            {"errorDetails", outcome.error.details()}};
}

URLSessionTask::Outcome outcomeFrom(const QVariantMap &fields)
{
    return {responseFrom(fields.value("response").toMap()), fields.value("body").toByteArray(),
            fields.value("file").toString(),
            Error(fields.value("errorDomain").toString(), fields.value("errorCode").toInt(),
                  fields.value("errorDetails").toMap())};
}

} // namespace

void Job::EndLater::operator()(Transfer *transfer) const
{
    transfer->end();
    transfer->deleteLater(); // the transfer may be our caller
}

Job::Job(SessionLoader &loader, std::shared_ptr<URLSessionTask> task) : loader_(loader), task_(std::move(task))
{
    if (task_->state() == URLSessionTask::State::Completed)
        state_ = State::Finished;
    if (task_->kind() != Kind::Download)
        return;
    // A task that brings the fields of an earlier file continues that file; otherwise a new name
    // is chosen. Nothing is created on disk until begin().
    const QVariantMap &earlier = task_->earlierFile_;
    file_ = earlier.isEmpty() ? DownloadedFile(folderFor(loader)) : DownloadedFile::saved(earlier);
}

void Job::start()
{
    state_ = State::Loading;
    isStopping_ = false;
    network_ = NetworkMonitor::state();
    const URLRequest &request = task_->originalRequest();
    transfer_.reset(new Transfer(loader_.manager(), loader_.configuration(),
                                 file_ ? file_->continuing(request) : request, task_->uploadFile_, *this));
    // Queued, so the transfer starts only after this method has returned.
    QMetaObject::invokeMethod(transfer_.get(), &Transfer::start, Qt::QueuedConnection);
}

void Job::resume()
{
    // Only marks the job as ready; start() has to be called separately. A paused job still has its
    // transfer and just continues it.
    if (state_ == State::Suspended) {
        state_ = State::Waiting;
    } else if (state_ == State::Paused) {
        state_ = State::Loading;
        transfer_->setPaused(false);
    }
}

void Job::suspend()
{
    // Without a file, an interrupted transfer would lose its progress, so it is paused instead. A
    // download can give up its connection and later ask for the remaining range.
    if (state_ == State::Loading && !file_) {
        state_ = State::Paused;
        transfer_->setPaused(true);
    } else if (state_ == State::Loading || state_ == State::Waiting) {
        interrupt();
        state_ = State::Suspended;
    }
}

void Job::interrupt()
{
    // The transfer ends before the file it writes to is closed. Without a transfer this does
    // nothing, so waiting and suspended jobs may be interrupted too.
    transfer_.reset();
    if (file_)
        file_->close();
    // Callers that want another state, such as suspend() and finish(), set it afterwards.
    state_ = State::Waiting;
}

QByteArray Job::cancel(bool withResumeData)
{
    if (state_ == State::Finished)
        return {};
    interrupt();
    QByteArray resumeData;
    if (withResumeData && file_ && file_->canContinue()) {
        const QVariantMap fields{{"request", fieldsOf(task_->originalRequest())}, {"file", file_->saved()}};
        resumeData = PropertyList::write(fields);
        // The resume data now refers to the file. Letting go of it here keeps finish() from
        // deleting it because of the cancellation error.
        file_.reset();
    }
    finish(URLError::make(URLError::Cancelled, task_->originalRequest().url));
    return resumeData;
}

void Job::received(const URLResponse &response)
{
    {
        std::lock_guard guard(task_->mutex_);
        task_->response_ = response;
    }
    outcome_.response = response;
    // A restarted job receives a new response, whose body must not be appended to that of the last
    // attempt.
    outcome_.body.clear();
    // Checked before begin(), which may truncate the file and replace the validator that the check
    // relies on.
    if (file_ && !file_->isContinuedBy(response))
        return stop(&Job::startOver);
    if (file_ && !file_->begin(response))
        return stop(&Job::giveUp);
    loader_.jobChanged();
    if (!loader_.isBackground())
        task_->notify([task = task_, response](URLSessionDelegate &delegate) {
            delegate.taskDidReceiveResponse(*task, response);
        });
}

void Job::received(const QByteArray &data)
{
    // The transfer can still deliver data until the queued stop runs. That data belongs to a
    // rejected response or follows a failed write.
    if (isStopping_)
        return;
    if (file_) {
        if (!file_->write(data))
            return stop(&Job::giveUp);
        // The total includes earlier attempts: 100 new bytes after 500 saved ones are reported as
        // 100 and 600.
        task_->notify([task = task_, bytes = data.size(), written = file_->size(),
                       expected = file_->expectedSize()](URLSessionDelegate &delegate) {
            delegate.taskDidWriteFile(*task, bytes, written, expected);
        });
    } else if (task_->completionQueue_ || loader_.isBackground()) {
        // Collected for delivery with the outcome. In the other case the delegate gets each piece
        // and the outcome's body stays empty.
        outcome_.body += data;
    } else {
        task_->notify([task = task_, data](URLSessionDelegate &delegate) { delegate.taskDidReceiveData(*task, data); });
    }
}

void Job::sent(qint64 bytes, qint64 expected)
{
    task_->notify([task = task_, bytes, expected](URLSessionDelegate &delegate) {
        delegate.taskDidSendBody(*task, bytes, expected);
    });
}

void Job::redirected(const URLResponse &response, const URLRequest &proposed, Proceed proceed)
{
    task_->redirect(response, proposed, std::move(proceed));
}

void Job::ended(const Error &error)
{
    // The queued stop decides what happens next; finishing here as well would complete the task
    // with the wrong result.
    if (isStopping_)
        return;
    interrupt();
    // interrupt() has already set the state to Waiting and kept the partial file, so the error is
    // dropped and the job can be started again.
    if (error && loader_.isBackground() && !loader_.mayLoad(task_->originalRequest()))
        loader_.jobChanged(); // resumes when the network is back
    else
        finish(error);
}

// The transfer may be inside a callback, so it is stopped after that returns.
void Job::stop(void (Job::*next)())
{
    isStopping_ = true;
    const auto stopNow = [this, next, transfer = transfer_.get()] {
        // If the job was cancelled, suspended or restarted in the meantime, this attempt is
        // already over and the next step must not run.
        if (transfer != transfer_.get())
            return;
        interrupt();
        (this->*next)();
    };
    QMetaObject::invokeMethod(transfer_.get(), stopNow, Qt::QueuedConnection);
}

void Job::startOver()
{
    file_->remove();
    // The new file has no validator, so the next request carries no range and fetches everything.
    file_.emplace(folderFor(loader_));
    loader_.jobChanged();
}

void Job::giveUp()
{
    finish(URLError::make(URLError::CannotWriteToFile, task_->originalRequest().url));
}

void Job::finish(const Error &error)
{
    // A failed download leaves no file behind; a successful one passes its path on in the outcome.
    if (file_ && error)
        file_->remove();
    else if (file_)
        outcome_.file = file_->path();
    file_.reset();
    outcome_.error = error;
    // Set before jobChanged(), so the loader sees a finished job with its outcome in place.
    state_ = State::Finished;
    loader_.jobChanged();
    notify();
}

void Job::notify()
{
    // Stays set after a successful delivery; only deliveryFailed() allows another attempt.
    if (std::exchange(isNotifying_, true))
        return;
    // The callback holds the loader and the identifier rather than this job, which may be gone by
    // then. It returns to the loading thread before touching the loader.
    task_->complete(outcome_, loader_.isBackground(),
                    [loader = loader_.shared_from_this(), identifier = task_->identifier()](bool wasDelivered) {
                        LoadingThread::run([=] { loader->didNotify(identifier, wasDelivered); });
                    });
}

std::any Job::takeCallbacks()
{
    std::lock_guard guard(task_->mutex_);
    // The callbacks are handed to the caller instead of being destroyed here, because destroying
    // them under the lock could release the task and its mutex.
    return std::pair(std::exchange(task_->completion_, nullptr), std::exchange(task_->delegate_, nullptr));
}

void Job::removeFile()
{
    if (!outcome_.file.isEmpty())
        QFile::remove(outcome_.file);
}

QVariantMap Job::saved() const
{
    // A pause can't outlive its transfer, so a paused job is saved as suspended.
    QVariantMap fields{
        {"identifier", task_->identifier()},   {"kind", int(task_->kind())},
        {"description", task_->description()}, {"request", fieldsOf(task_->originalRequest())},
        {"uploadFile", task_->uploadFile_},    {"isSuspended", state_ == State::Suspended || state_ == State::Paused}};
    if (file_)
        fields.insert("file", file_->saved());
    if (state_ == State::Finished)
        fields.insert("outcome", fieldsOf(outcome_));
    return fields;
}

std::unique_ptr<Job> Job::restored(SessionLoader &loader, const QVariantMap &fields)
{
    const std::shared_ptr<URLSessionTask> task(
        new URLSessionTask(loader.shared_from_this(), fields.value("identifier").toLongLong(),
                           Kind(fields.value("kind").toInt()), requestFrom(fields.value("request").toMap())));
    task->description_ = fields.value("description").toString();
    task->uploadFile_ = fields.value("uploadFile").toString();
    // For a download the constructor picks a new file name, which the saved file replaces below.
    auto job = std::make_unique<Job>(loader, task);
    if (fields.contains("file"))
        job->file_ = DownloadedFile::saved(fields.value("file").toMap());
    if (fields.contains("outcome")) {
        job->outcome_ = outcomeFrom(fields.value("outcome").toMap());
        task->response_ = job->outcome_.response;
        job->state_ = State::Finished;
    } else if (!fields.value("isSuspended").toBool()) {
        // A job that was loading is restored as waiting, since its transfer is gone.
        job->state_ = State::Waiting;
        task->state_ = URLSessionTask::State::Running;
    }
    return job;
}
