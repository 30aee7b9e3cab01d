#pragma once

#include <QVariantMap>

class ServerCall;
class WorldAtlas;
struct WorldProperty;
struct WorldReview;

// A review with the details that the call asks for.
QVariantMap reviewResponse(const WorldReview &review, const WorldProperty &property, const ServerCall &call,
                           const WorldAtlas &atlas);
// Up to `count` of the property's photos.
QList<qint64> reviewPhotoIds(const WorldProperty &property, int count, quint64 seed);
// For each of up to `count` photos, its URLs by size.
QVariantList reviewPhotosResponse(const WorldProperty &property, int count, quint64 seed, const ServerCall &call);
