/*
 * Holds a coordinate and two texts, and passes each new value through change() under the
 * property's name. MapAnnotationsView observes the same three names, so renaming one here means
 * renaming it there, or its view would no longer follow that property.
 */
#pragma once

#include "Platform/MapView/MKAnnotation.h"

class MKPointAnnotation : public MKAnnotation
{
public:
    explicit MKPointAnnotation(const CLLocationCoordinate2D &coordinate, const QString &title = {},
                               const QString &subtitle = {})
        : coordinate_(coordinate), title_(title), subtitle_(subtitle)
    {
    }

    CLLocationCoordinate2D coordinate() const override { return coordinate_; }
    void setCoordinate(const CLLocationCoordinate2D &coordinate) { change("coordinate", coordinate_, coordinate); }
    QString title() const override { return title_; }
    void setTitle(const QString &title) { change("title", title_, title); }
    QString subtitle() const override { return subtitle_; }
    void setSubtitle(const QString &subtitle) { change("subtitle", subtitle_, subtitle); }

private:
    CLLocationCoordinate2D coordinate_;
    QString title_, subtitle_;
};
