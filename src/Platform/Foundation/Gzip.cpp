/*
 * Converts whole buffers to and from the gzip format with zlib, compressing in one call and
 * decompressing in pieces until the stream ends, fails or outgrows the limit.
 */
#include "Platform/Foundation/Gzip.h"

#include <zlib.h>

namespace {

// Added to the window bits, this makes zlib write and expect a gzip header and trailer instead of
// its own.
constexpr int gzipHeader = 16;

} // namespace

QByteArray gzipped(const QByteArray &bytes)
{
    z_stream stream{};
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, MAX_WBITS + gzipHeader, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        qFatal("Out of memory while compressing");
    // deflateBound() gives the worst-case size, so a single deflate() call can finish the stream.
    QByteArray packed(qsizetype(deflateBound(&stream, uLong(bytes.size()))), Qt::Uninitialized);
    stream.next_in = reinterpret_cast<Bytef *>(const_cast<char *>(bytes.constData()));
    stream.avail_in = uInt(bytes.size());
    stream.next_out = reinterpret_cast<Bytef *>(packed.data());
    stream.avail_out = uInt(packed.size());
    deflate(&stream, Z_FINISH);
    packed.truncate(qsizetype(stream.total_out));
    deflateEnd(&stream);
    return packed;
}

std::optional<QByteArray> gunzipped(const QByteArray &bytes, qsizetype limit)
{
    z_stream stream{};
    if (inflateInit2(&stream, MAX_WBITS + gzipHeader) != Z_OK)
        qFatal("Out of memory while decompressing");
    stream.next_in = reinterpret_cast<Bytef *>(const_cast<char *>(bytes.constData()));
    stream.avail_in = uInt(bytes.size());
    QByteArray unpacked;
    int result = Z_OK;
    // Truncated input ends the loop too, because inflate() reports an error once it can make no
    // progress.
    while (result == Z_OK && unpacked.size() <= limit) {
        char piece[32 * 1024];
        stream.next_out = reinterpret_cast<Bytef *>(piece);
        stream.avail_out = sizeof piece;
        result = inflate(&stream, Z_NO_FLUSH);
        unpacked.append(piece, qsizetype(sizeof piece - stream.avail_out));
    }
    inflateEnd(&stream);
    if (result != Z_STREAM_END || unpacked.size() > limit)
        return {};
    return unpacked;
}
