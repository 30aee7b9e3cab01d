/*
 * Declares three painters that each draw a photo's scene into a picture.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

void paintFacade(const WorldPhoto &photo, QImage &picture);
void paintStreet(const WorldPhoto &photo, QImage &picture);
void paintSkyline(const WorldPhoto &photo, QImage &picture);
