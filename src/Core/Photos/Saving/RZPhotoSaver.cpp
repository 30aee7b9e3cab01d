#include "Core/Photos/Saving/RZPhotoSaver.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/UserFiles.h"

#include <QBuffer>

void RZPhotoSaver::saveImage(const QImage &image, std::function<void(const Error &)> completion)
{
    constexpr int quality = 95;
    const QString name = Calendar::now().toTimeZone(Calendar::zone()).toString("yyyy-MM-dd HH.mm.ss");
    DispatchQueue::background().async([=, completion = std::move(completion)] {
        QBuffer jpeg;
        const Error error = image.save(&jpeg, "JPEG", quality)
            ? UserFiles::save(UserFiles::Folder::Pictures, name, "jpg", jpeg.data(), "Resvana").error
            : Error(fileErrorDomain, int(FileError::CannotWrite));
        DispatchQueue::main().async([=] { completion(error); });
    });
}
