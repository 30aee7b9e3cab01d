#pragma once

#include <QImage>
#include <QStringList>

enum class PictureProblem { None, NotAPicture, TooLarge };

struct PictureFile
{
    QImage image = {};
    PictureProblem problem = PictureProblem::None;
};

// The pictures in the folder and its subfolders, newest first. Thread-safe, like the next function.
QStringList pictureFilesIn(const QString &folder);

// Reads a file upright, scaled down so that neither side is longer than `longestSide` pixels. The content decides
// whether it is a picture, not the file's name.
PictureFile readPictureFile(const QString &path, int longestSide);
