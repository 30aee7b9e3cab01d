#pragma once

#include <QByteArray>
#include <QString>

#include <memory>

struct z_stream_s;

// Undoes the content encoding of an answer, piece by piece. Encodings other than gzip and deflate pass unchanged.
class ContentDecoder
{
public:
    explicit ContentDecoder(const QString &encoding);
    ~ContentDecoder();

    static bool undoes(const QString &encoding);

    // False when the bytes are damaged; what came out before the damage doesn't count.
    bool decode(const QByteArray &bytes, QByteArray &decoded);
    // False while the end of the compressed data is still to come.
    bool isComplete() const { return !stream_ || !hasBegun_ || hasEnded_; }

private:
    std::unique_ptr<z_stream_s> stream_;
    bool hasBegun_ = false;
    bool hasEnded_ = false;
};
