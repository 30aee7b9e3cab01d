#include "Platform/Storage/DamagedFiles.h"

#include "Platform/Storage/AppFolders.h"

#include <QDirIterator>

static const QString damagedSuffix = QStringLiteral(".damaged");

void moveDamagedAside(const QString &path)
{
    removeDamaged(path);
    QFile::rename(path, path + damagedSuffix);
}

void removeDamaged(const QString &path)
{
    QFile::remove(path + damagedSuffix);
}

void removeAllDamaged()
{
    QDirIterator damaged(AppFolders::root(), {u'*' + damagedSuffix}, QDir::Files, QDirIterator::Subdirectories);
    while (damaged.hasNext())
        QFile::remove(damaged.next());
}
