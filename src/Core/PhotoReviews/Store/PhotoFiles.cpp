/*
 * Runs file work on one queue and hands results back on the main thread. Tasks keep their order,
 * so a removal requested after a save of the same path also happens after it. Code that is already
 * on the queue calls write() directly.
 */
#include "Core/PhotoReviews/Store/PhotoFiles.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Pictures/PictureFiles.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/ImageEncoding.h"

#include <QFileInfo>

const DispatchQueue &PhotoFiles::queue()
{
    return singleton([] { return DispatchQueue("PhotoFiles"); });
}

void PhotoFiles::save(const QImage &picture, const QString &path, int quality,
                      std::function<void(const Error &)> completion)
{
    queue().async([=, completion = std::move(completion)] {
        const Error error = write(path, jpegData(picture, quality));
        DispatchQueue::main().async([=] { completion(error); });
    });
}

Error PhotoFiles::write(const QString &path, const QByteArray &jpeg)
{
    // Empty data means that there was no encoded picture. Failing here keeps an existing file from
    // being replaced by an empty one.
    if (jpeg.isEmpty())
        return {fileErrorDomain, int(FileError::CannotWrite)};
    AppFolders::make(QFileInfo(path).path());
    return replaceFile(path, jpeg);
}

void PhotoFiles::load(const QString &path, int longestSide, std::function<void(const QImage &)> completion)
{
    queue().async([=, completion = std::move(completion)] {
        const QImage picture = readPictureFile(path, longestSide).image;
        DispatchQueue::main().async([=] { completion(picture); });
    });
}

void PhotoFiles::remove(const QString &path)
{
    // Returns before the file is gone. A missing file is no problem, as the result is ignored.
    queue().async([path] { QFile::remove(path); });
}
