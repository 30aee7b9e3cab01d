/*
 * Stores images as PNG files in one folder under application support and reads them back,
 * reporting failures as Error values. Storing, reading and the existence check each test the name
 * first, so a path is used only after its name has passed. Storing creates the folder when needed,
 * and clearing removes it as a whole.
 */
#include "Core/Loyalty/RZLuImagePersistor.h"

#include "Core/Images/ImageLoading.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/ImageEncoding.h"

#include <QDir>
#include <QRegularExpression>

static bool isSafeFileName(const QString &name)
{
    // The whole name must match, so "12/a" fails on the slash, and an empty name fails because "+"
    // wants at least one character.
    static const QRegularExpression pattern(QRegularExpression::anchoredPattern("[A-Za-z0-9_-]+"));
    return pattern.match(name).hasMatch();
}

RZLuImagePersistor::RZLuImagePersistor() : directory_(AppFolders::applicationSupport() + "/lu_pastResvanasHotelImages")
{
}

QString RZLuImagePersistor::pathFor(const QString &fileName) const
{
    return directory_ + '/' + fileName;
}

Error RZLuImagePersistor::storeImage(const UIImage &image, const QString &fileName) const
{
    if (!isSafeFileName(fileName))
        return {errorDomain, UnsafeFileName};
    if (image.isNull())
        return {errorDomain, NotAnImage};
    if (!AppFolders::make(directory_))
        return {fileErrorDomain, int(FileError::CannotWrite)};
    return replaceFile(pathFor(fileName), pngData(image.bitmap()));
}

UIImage RZLuImagePersistor::imageWithFileName(const QString &fileName, Error *error) const
{
    Error failure;
    UIImage image;
    if (!isSafeFileName(fileName)) {
        failure = {errorDomain, UnsafeFileName};
    } else if (const QByteArray data = readFile(pathFor(fileName), &failure); !failure) {
        image = decodeImage(data);
        if (image.isNull())
            failure = {errorDomain, NotAnImage, {{"reason", "file loaded, but no image for this data."}}};
    }
    // Written on success too, so an older failure in the caller's variable does not survive.
    if (error)
        *error = failure;
    return image;
}

bool RZLuImagePersistor::imageCachedForFileName(const QString &fileName) const
{
    return isSafeFileName(fileName) && QFile::exists(pathFor(fileName));
}

Error RZLuImagePersistor::clearCache() const
{
    return QDir(directory_).removeRecursively() ? Error() : Error(errorDomain, CannotRemove);
}
