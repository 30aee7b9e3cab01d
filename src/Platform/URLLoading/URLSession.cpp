/*
 * Creates tasks and ties them to the session's loader, which does the actual work. Each factory
 * method goes through make(), then adds what its kind needs before the caller sees the task. The
 * tasks share ownership of the loader, so it outlives the session while any of them exists.
 */
#include "Platform/URLLoading/URLSession.h"

#include "Platform/Storage/PropertyList.h"
#include "Platform/URLLoading/MessageSerialization.h"
#include "Platform/URLLoading/SessionLoader.h"

URLSession::URLSession(const URLSessionConfiguration &configuration, Weak<URLSessionDelegate> delegate,
                       DispatchQueue queue)
    : loader_(SessionLoader::make(configuration))
{
    loader_->setListener(std::move(delegate), std::move(queue));
}

URLSession::Task URLSession::make(URLSessionTask::Kind kind, const URLRequest &request) const
{
    // The task's constructor is private and open to this class as a friend, which rules out
    // std::make_shared.
    return Task(new URLSessionTask(loader_, loader_->newIdentifier(), kind, request));
}

URLSession::Task URLSession::dataTask(const URLRequest &request) const
{
    return make(URLSessionTask::Kind::Data, request);
}

URLSession::Task URLSession::uploadTask(const URLRequest &request, const QString &file) const
{
    Task task = make(URLSessionTask::Kind::Upload, request);
    task->uploadFile_ = file;
    return task;
}

URLSession::Task URLSession::downloadTask(const URLRequest &request) const
{
    return make(URLSessionTask::Kind::Download, request);
}

URLSession::Task URLSession::downloadTask(const QByteArray &resumeData) const
{
    // The resume data is a property list that holds the original request and a description of the
    // partial file.
    const QVariantMap earlier = PropertyList::read(resumeData).toMap();
    Task task = make(URLSessionTask::Kind::Download, requestFrom(earlier.value("request").toMap()));
    task->earlierFile_ = earlier.value("file").toMap();
    return task;
}

QStringList URLSession::backgroundIdentifiers()
{
    return SessionLoader::backgroundIdentifiers();
}
