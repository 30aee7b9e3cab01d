#pragma once

#include <QIODevice>

#include <functional>
#include <memory>

// The body of a non-idempotent request. Qt resends a request when a keep-alive connection drops, which could reserve a
// room twice, but not if the body can't be rewound. Once there is a response, rewinding is harmless.
class NonReplayableBody : public QIODevice
{
public:
    NonReplayableBody(std::unique_ptr<QIODevice> source, std::function<bool()> hasResponse)
        : source_(std::move(source)), hasResponse_(std::move(hasResponse))
    {
        open(ReadOnly | Unbuffered);
    }

    bool isSequential() const override { return true; }
    bool reset() override { return hasResponse_(); }
    bool atEnd() const override { return source_->atEnd(); }
    qint64 bytesAvailable() const override { return source_->bytesAvailable(); }

protected:
    qint64 readData(char *data, qint64 size) override
    {
        const qint64 count = source_->read(data, size);
        return count > 0 ? count : -1;
    }
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    std::unique_ptr<QIODevice> source_;
    std::function<bool()> hasResponse_;
};
