#pragma once

#include <QIODevice>

#include <functional>
#include <memory>

// The body of a request that changes something. Qt sends a request again when a kept connection drops under it, which
// would reserve a room twice; it gives up when the body can't be rewound. After an answer it only asks for form's sake.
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
