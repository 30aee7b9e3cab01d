#pragma once

#include "Platform/Foundation/Error.h"

#include <QImage>

#include <functional>

// Adds photos to the application's album in the user's Pictures folder.
class RZPhotoSaver
{
public:
    // Encodes and writes the photo off the main thread. The completion runs on the main thread.
    static void saveImage(const QImage &image, std::function<void(const Error &)> completion);
};
