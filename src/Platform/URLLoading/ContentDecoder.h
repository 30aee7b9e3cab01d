#pragma once

#include "Platform/URLLoading/URLError.h"

#include <QByteArray>
#include <QString>

#include <memory>
#include <optional>

struct z_stream_s;

// Decompresses a response body incrementally. Encodings other than gzip and deflate pass through unchanged.
class ContentDecoder
{
public:
    explicit ContentDecoder(const QString &encoding);
    ~ContentDecoder();

    static bool supports(const QString &encoding);

    // Limit for the inflated size of a whole response. Uncompressed responses have none.
    static constexpr qsizetype maximumInflatedSize = 64 << 20;

    // Returns an error code if the data is damaged or exceeds the limit; `decoded` is then invalid.
    std::optional<URLError::Code> decode(const QByteArray &bytes, QByteArray &decoded);
    // False until the end of the compressed stream has been read.
    bool isComplete() const { return !stream_ || !hasBegun_ || hasEnded_; }

private:
    std::unique_ptr<z_stream_s> stream_;
    qsizetype inflatedSize_ = 0;
    bool hasBegun_ = false;
    bool hasEnded_ = false;
};
