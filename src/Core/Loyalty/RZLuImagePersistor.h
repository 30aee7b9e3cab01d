#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Error.h"

// Keeps photos of past stays in files until the loyalty onboarding has shown them. A file is named after its
// reservation. All instances use the same folder.
class RZLuImagePersistor
{
public:
    RZLuImagePersistor();

    // Fails for a name with other characters than letters, digits, "-" and "_", because names come from the server.
    Error storeImage(const UIImage &image, const QString &fileName) const;
    // Null if there is no such image.
    UIImage imageWithFileName(const QString &fileName, Error *error = nullptr) const;
    bool imageCachedForFileName(const QString &fileName) const;
    // Succeeds if nothing is stored.
    Error clearCache() const;

    static inline const QString errorDomain = QStringLiteral("RZLuImagePersistor");
    enum ErrorCode { NotAnImage, UnsafeFileName, CannotRemove };

private:
    QString pathFor(const QString &fileName) const;

    const QString directory_;
};
