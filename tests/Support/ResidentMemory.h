/*
 * Reads a process's resident memory from Linux's /proc, in millions of bytes, or 0 if the file
 * can't be opened.
 */
#pragma once

#include <QFile>

#include <unistd.h>

inline double residentMegabytesOf(qint64 processId)
{
    QFile file(QStringLiteral("/proc/%1/statm").arg(processId));
    /* The second field counts resident pages: 25600 pages of 4096 bytes give about 104.9. */
    const double pages = file.open(QFile::ReadOnly) ? file.readAll().split(' ').value(1).toDouble() : 0;
    return pages * double(sysconf(_SC_PAGESIZE)) / 1e6;
}
