#pragma once

#include "Platform/URLLoading/URLError.h"

#include <QByteArray>
#include <QString>

#include <memory>
#include <optional>

struct z_stream_s;

// Decompresses a response body incrementally, up to a limit. Encodings other than gzip and deflate pass through
// unchanged.
class ContentDecoder
{
public:
    // The limit is for the decoded size of the whole response.
    ContentDecoder(const QString &encoding, qint64 maxSize);
    ~ContentDecoder();

    static bool supports(const QString &encoding);

    // Returns an error code if the data is damaged or exceeds the limit; `decoded` is then invalid.
    std::optional<URLError::Code> decode(const QByteArray &bytes, QByteArray &decoded);
    // False until the end of the compressed stream has been read.
    bool isComplete() const { return !stream_ || !hasBegun_ || hasEnded_; }

private:
    std::unique_ptr<z_stream_s> stream_;
    const qint64 maxSize_;
    qint64 size_ = 0;
    bool hasBegun_ = false;
    bool hasEnded_ = false;
};
