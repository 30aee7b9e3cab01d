/*
 * Declares painters with one shared signature: each reads a constant WorldPhoto and hands back its
 * result only through the QImage that the caller passes by reference.
 */
#pragma once

#include "servers/World/WorldPhoto.h"

#include <QImage>

// What city guides show.
void paintMuseum(const WorldPhoto &photo, QImage &picture);
void paintChurch(const WorldPhoto &photo, QImage &picture);
void paintMosque(const WorldPhoto &photo, QImage &picture);
void paintTemple(const WorldPhoto &photo, QImage &picture);
void paintGarden(const WorldPhoto &photo, QImage &picture);
void paintTheatre(const WorldPhoto &photo, QImage &picture);
void paintMarket(const WorldPhoto &photo, QImage &picture);
void paintPortrait(const WorldPhoto &photo, QImage &picture);
