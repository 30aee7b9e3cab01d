/*
 * Declares the data of a card and the cell of fixed size that shows it.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

#include <QUrl>

class Location;
class PlacePhotoView;
class UILabel;

// What a card of PlaceStrip shows.
struct PlaceCard
{
    // Required, unlike the photo and subtitle.
    std::shared_ptr<const Location> place;
    QUrl photo = {}; // looked up if empty
    QString subtitle = {};
};

class PlaceCardCell : public UICollectionViewCell
{
public:
    // Also the strip's item size and height, and the size photos are scaled to.
    static constexpr QSizeF size{140, 176};

    PlaceCardCell();
    void show(const PlaceCard &card);

private:
    const std::shared_ptr<PlacePhotoView> photo_;
    const std::shared_ptr<UILabel> name_, subtitle_;
};
