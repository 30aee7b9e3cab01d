#pragma once

#include "Platform/URLLoading/URLError.h"

#include <QByteArray>
#include <QString>

#include <memory>
#include <optional>

struct z_stream_s;

// Undoes the content encoding of an answer, piece by piece. Encodings other than gzip and deflate pass unchanged.
class ContentDecoder
{
public:
    explicit ContentDecoder(const QString &encoding);
    ~ContentDecoder();

    static bool undoes(const QString &encoding);

    // Limit for the inflated size of a whole response. Uncompressed responses have none.
    static constexpr qsizetype maximumInflatedSize = 64 << 20;

    // Returns an error code if the data is damaged or exceeds the limit; `decoded` is then invalid.
    std::optional<URLError::Code> decode(const QByteArray &bytes, QByteArray &decoded);
    // False while the end of the compressed data is still to come.
    bool isComplete() const { return !stream_ || !hasBegun_ || hasEnded_; }

private:
    std::unique_ptr<z_stream_s> stream_;
    qsizetype inflatedSize_ = 0;
    bool hasBegun_ = false;
    bool hasEnded_ = false;
};
