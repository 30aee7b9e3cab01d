#pragma once

#include "Core/Downloads/FileTransfer.h"
#include "Core/Support/LoadingToken.h"

#include <QTemporaryDir>

#include <list>

class RZCompletedResvana;

// One download of a property's surroundings, shared by all callers that ask for it while it runs. Main thread only.
class OfflineMapDownload : public Object
{
public:
    using Completion = std::function<void(const Error &)>;

    // `ended` runs before the completions.
    OfflineMapDownload(std::shared_ptr<const RZCompletedResvana> resvana, bool jsonOnly, std::function<void()> ended);

    void start();
    // Completes when each file is stored or has failed, or with URLError::Cancelled when the user closes the loading
    // sheet. The download ends when no caller waits for it.
    void addCaller(bool silent, Completion completion);
    // Completes with URLError::Cancelled.
    void cancel();

private:
    struct File
    {
        QUrl address;
        Error (*install)(qint64 hotelID, const QString &file);
        std::shared_ptr<FileTransfer> transfer = {};
        qint64 written = 0, expected = 0;
        bool hasEnded = false;
        Error error = {};
    };
    struct Caller
    {
        Completion completion;
        LoadingToken sheet;
    };

    void start(File &file, const QString &path);
    void fileDidLoad(File &file, const QString &path);
    void fileDidEnd(File &file, const Error &error);
    void showProgress() const;
    void callerDidCancel(const Caller &caller);
    void finish();
    void complete(const Error &error);

    const std::shared_ptr<const RZCompletedResvana> resvana_;
    const std::function<void()> ended_;
    const QTemporaryDir folder_; // beside the stored files, so that they can be moved
    std::list<File> files_;
    std::list<Caller> callers_;
};
