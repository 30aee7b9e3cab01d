#include "Platform/Text/ReadingDirection.h"

bool readsRightToLeft(QStringView paragraph, bool otherwise)
{
    int isolates = 0;
    for (const QChar character : paragraph) {
        const QChar::Direction direction = character.direction();
        if (direction == QChar::DirLRI || direction == QChar::DirRLI || direction == QChar::DirFSI)
            ++isolates;
        else if (direction == QChar::DirPDI)
            isolates = std::max(isolates - 1, 0);
        else if (isolates == 0 && (direction == QChar::DirR || direction == QChar::DirAL))
            return true;
        else if (isolates == 0 && direction == QChar::DirL)
            return false;
    }
    return otherwise;
}
