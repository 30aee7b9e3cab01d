/*
 * Passes a response body through zlib piece by piece, or copies it unchanged if the encoding isn't
 * supported; a null stream_ marks the second case. Calls to decode() must follow the order of the
 * data, because the stream, the total size and the end flag carry over from one call to the next.
 */
#include "Platform/URLLoading/ContentDecoder.h"

#include <zlib.h>

ContentDecoder::ContentDecoder(const QString &encoding, qint64 maxSize) : maxSize_(maxSize)
{
    if (!supports(encoding))
        return;
    stream_ = std::make_unique<z_stream>();
    constexpr int anyHeader = 32; // auto-detect the header: servers mix up deflate and gzip
    if (inflateInit2(stream_.get(), MAX_WBITS + anyHeader) != Z_OK)
        qFatal("Out of memory while decompressing a response");
}

ContentDecoder::~ContentDecoder()
{
    if (stream_)
        inflateEnd(stream_.get());
}

bool ContentDecoder::supports(const QString &encoding)
{
    const QString name = encoding.trimmed().toLower();
    return name == u"gzip" || name == u"x-gzip" || name == u"deflate";
}

std::optional<URLError::Code> ContentDecoder::decode(const QByteArray &bytes, QByteArray &decoded)
{
    if (!stream_) {
        decoded = bytes;
        size_ += bytes.size();
        return size_ > maxSize_ ? std::optional(URLError::DataLengthExceedsMaximum) : std::nullopt;
    }
    decoded.clear();
    hasBegun_ = hasBegun_ || !bytes.isEmpty();
    stream_->next_in = reinterpret_cast<Bytef *>(const_cast<char *>(bytes.constData()));
    stream_->avail_in = uInt(bytes.size());
    // A value other than zero keeps an empty input out of the loop; the real size is set before
    // inflate() runs.
    stream_->avail_out = 1;
    while (stream_->avail_in > 0 || stream_->avail_out == 0) { // a full output buffer may mean that more is pending
        if (hasEnded_) {
            // Another gzip member starts with the magic byte; anything else is padding.
            if (stream_->avail_in == 0 || *stream_->next_in != 0x1f)
                return std::nullopt;
            // Starts the next member with a fresh state. size_ keeps counting, so the limit covers
            // all members together.
            inflateReset(stream_.get());
            hasEnded_ = false;
        }
        char piece[32 * 1024];
        stream_->next_out = reinterpret_cast<Bytef *>(piece);
        stream_->avail_out = sizeof piece;
        const int result = inflate(stream_.get(), Z_NO_FLUSH);
        // Z_BUF_ERROR only says that no progress was possible, as when the last pass filled the
        // buffer exactly and nothing was left.
        if (result != Z_OK && result != Z_STREAM_END && result != Z_BUF_ERROR)
            return URLError::CannotDecodeRawData;
        const auto size = qsizetype(sizeof piece - stream_->avail_out);
        size_ += size;
        // Checked before appending and for each piece of at most 32 KiB, so a small input that
        // expands enormously stops soon after the limit.
        if (size_ > maxSize_)
            return URLError::DataLengthExceedsMaximum;
        decoded.append(piece, size);
        hasEnded_ = result == Z_STREAM_END;
    }
    return std::nullopt;
}
