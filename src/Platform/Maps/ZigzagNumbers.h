#pragma once

#include <QByteArray>

// Signed numbers in as few bytes as their size needs: 0, -1, 1, -2 ... in groups of seven bits, lowest first.
inline void appendZigzag(QByteArray &data, qint64 number)
{
    quint64 value = quint64(number) << 1 ^ quint64(number >> 63);
    for (; value > 127; value >>= 7)
        data += char(value | 128);
    data += char(value);
}

// Removes the number from the front of the data. Returns 0 if the data is empty.
inline qint64 takeZigzag(QByteArrayView &data)
{
    quint64 value = 0;
    for (int shift = 0; !data.isEmpty() && shift < 64; shift += 7) {
        const auto byte = quint8(data.front());
        data = data.sliced(1);
        value |= quint64(byte & 127) << shift;
        if (!(byte & 128))
            break;
    }
    return qint64(value >> 1) ^ -qint64(value & 1);
}
