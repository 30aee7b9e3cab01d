/*
 * Names damaged copies by a suffix, which also serves as the wildcard for finding them below the
 * root folder.
 */
#include "Platform/Storage/DamagedFiles.h"

#include "Platform/Storage/AppFolders.h"

#include <QDirIterator>

static const QString damagedSuffix = QStringLiteral(".damaged");

QString damagedCopyOf(const QString &path)
{
    return path + damagedSuffix;
}

void moveDamagedAside(const QString &path)
{
    // QFile::rename() refuses to overwrite, so an earlier copy has to go first.
    removeDamaged(path);
    QFile::rename(path, damagedCopyOf(path));
}

void removeDamaged(const QString &path)
{
    QFile::remove(damagedCopyOf(path));
}

void removeAllDamaged()
{
    QDirIterator damaged(AppFolders::root(), {u'*' + damagedSuffix}, QDir::Files, QDirIterator::Subdirectories);
    while (damaged.hasNext())
        QFile::remove(damaged.next());
}
