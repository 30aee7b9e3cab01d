#pragma once

#include <QIODevice>

#include <functional>
#include <memory>

// The body of a non-idempotent request. Qt resends a request when a keep-alive connection drops, which could reserve a
// room twice, but not if the body can't be rewound. It also rewinds after a redirect that keeps the body, which is
// harmless.
class NonReplayableBody : public QIODevice
{
public:
    NonReplayableBody(std::unique_ptr<QIODevice> source, std::function<bool()> isRedirected)
        : source_(std::move(source)), isRedirected_(std::move(isRedirected)), mayBeSent_(source_->atEnd())
    {
        open(ReadOnly | Unbuffered);
    }

    // Whether any of the request may have left. Qt sends the headers together with the beginning of the body.
    bool mayBeSent() const { return mayBeSent_; }

    bool isSequential() const override { return true; }
    // Qt drops a body that it takes for empty, and would then resend the request.
    qint64 size() const override { return -1; }
    bool reset() override { return isRedirected_(); }
    bool atEnd() const override { return source_->atEnd(); }
    qint64 bytesAvailable() const override { return source_->bytesAvailable(); }

protected:
    qint64 readData(char *data, qint64 size) override
    {
        mayBeSent_ = true;
        const qint64 count = source_->read(data, size);
        return count > 0 ? count : -1;
    }
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    std::unique_ptr<QIODevice> source_;
    std::function<bool()> isRedirected_;
    bool mayBeSent_;
};
