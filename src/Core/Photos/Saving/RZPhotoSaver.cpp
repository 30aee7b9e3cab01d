/*
 * Names the photo after the current time, then encodes and stores it in the background and reports
 * back.
 */
#include "Core/Photos/Saving/RZPhotoSaver.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/ImageEncoding.h"
#include "Platform/Storage/UserFiles.h"

void RZPhotoSaver::saveImage(const QImage &image, std::function<void(const Error &)> completion)
{
    constexpr int quality = 95;
    // Taken before the work is queued, so the name shows when saving was asked for. Dots separate
    // the time, because Windows file names can't contain colons.
    const QString name = Calendar::now().toTimeZone(Calendar::zone()).toString("yyyy-MM-dd HH.mm.ss");
    DispatchQueue::background().async([=, completion = std::move(completion)] {
        const QByteArray jpeg = jpegData(image, quality);
        // No data means that encoding failed, which is reported as a write error without touching
        // the folder.
        const Error error = jpeg.isEmpty()
            ? Error(fileErrorDomain, int(FileError::CannotWrite))
            : UserFiles::save(UserFiles::Folder::Pictures, name, "jpg", jpeg, "Resvana").error;
        DispatchQueue::main().async([=] { completion(error); });
    });
}
