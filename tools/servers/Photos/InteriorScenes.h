/*
 * Declares two painters that draw room scenes into a picture.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

void paintBathroom(const WorldPhoto &photo, QImage &picture);
void paintLounge(const WorldPhoto &photo, QImage &picture);
