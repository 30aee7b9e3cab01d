#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <QImage>

// The picture files of photo reviews. Encoding and decoding take long, so they run one after another on a queue;
// completions run on the main thread.
namespace PhotoFiles {

const DispatchQueue &queue();

// Replaces the file atomically. Creates its folder.
void save(const QImage &picture, const QString &path, int quality, std::function<void(const Error &)> completion);
// Neither side will be longer than `longestSide` pixels. Null if there is no readable picture.
void load(const QString &path, int longestSide, std::function<void(const QImage &)> completion);
void remove(const QString &path);
// Like save(), for an encoded picture. Blocks, so call it on the queue.
Error write(const QString &path, const QByteArray &jpeg);

// Of 100.
inline constexpr int uploadQuality = 10, thumbnailQuality = 85;
inline constexpr int anySide = 1 << 20;

} // namespace PhotoFiles
