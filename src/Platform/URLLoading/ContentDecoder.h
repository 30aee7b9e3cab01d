#pragma once

#include <QByteArray>
#include <QString>

#include <memory>

struct z_stream_s;

// Decompresses a response body incrementally. Encodings other than gzip and deflate pass through unchanged.
class ContentDecoder
{
public:
    explicit ContentDecoder(const QString &encoding);
    ~ContentDecoder();

    static bool undoes(const QString &encoding);

    // Returns false if the data is corrupt; discard any earlier output in that case.
    bool decode(const QByteArray &bytes, QByteArray &decoded);
    // False until the end of the compressed stream has been read.
    bool isComplete() const { return !stream_ || !hasBegun_ || hasEnded_; }

private:
    std::unique_ptr<z_stream_s> stream_;
    bool hasBegun_ = false;
    bool hasEnded_ = false;
};
