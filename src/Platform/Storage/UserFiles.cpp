/*
 * Turns a free-form title into an unused file name in the user's documents or pictures folder and
 * writes the content there. With temporary application folders, the files go below their root
 * instead.
 */
#include "Platform/Storage/UserFiles.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QFile>
#include <QRegularExpression>
#include <QStandardPaths>

QString UserFiles::path(Folder folder)
{
    const bool isPictures = folder == Folder::Pictures;
    if (AppFolders::areTemporary())
        return AppFolders::root() + (isPictures ? "/User/Pictures" : "/User/Documents");
    return QStandardPaths::writableLocation(isPictures ? QStandardPaths::PicturesLocation
                                                       : QStandardPaths::DocumentsLocation);
}

UserFiles::Saved UserFiles::save(Folder folder, const QString &name, const QString &extension,
                                 const QByteArray &content, const QString &album)
{
    static const QRegularExpression unsafe(R"([/\\:*?"<>|\x00-\x1f])"), hiding(R"(^[. ]+)");
    constexpr int longestName = 60;
    const QString directory = album.isEmpty() ? path(folder) : path(folder) + u'/' + album;
    // The order matters: replaced characters become spaces, which are then collapsed, and leading
    // dots go last, as they would hide the file. "..a/b:  c" becomes "..a b c" and then "a b c".
    const QString title = QString(name).replace(unsafe, " ").simplified().remove(hiding).left(longestName);
    const QString base = directory + u'/' + (title.isEmpty() ? "Resvana" : title);
    QString file = base + u'.' + extension;
    // A taken "Photo.png" leads to "Photo 2.png", then "Photo 3.png".
    for (int number = 2; QFile::exists(file); ++number)
        file = base + u' ' + QString::number(number) + u'.' + extension;
    AppFolders::make(directory);
    return {file, replaceFile(file, content)};
}
