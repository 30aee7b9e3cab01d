#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Platform/Text/UIFont.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class GuideLabel;
class UILabel;

// How far a place of a stored guide is, after a walking person. It follows the user's position.
// Shown only in the catalogue.
class GuideDistanceView : public FrameLayoutView
{
public:
    struct Options
    {
        bool centerText = false;
        bool useShortText = false;
        bool forNavigation = false; // the time and the distance, from the user's position if possible
        double iconSize = 14;
    };

    GuideDistanceView(const CityGuide &guide, const CLLocationCoordinate2D &itemLocation);
    GuideDistanceView(const CityGuide &guide, const CLLocationCoordinate2D &itemLocation, const Options &options);

    void configureForLandmarks();
    void configureForRestaurants();
    void configureForDistricts();
    void configureForAroundMe();
    void configureForSecrets();
    void configureForRouting();

protected:
    QSizeF arrange(const FrameLayout &layout) const override;
    void locationUpdated();
    virtual QString distanceText(const CityGuide &guide, const CLLocationCoordinate2D &item,
                                 const Options &options) const;

private:
    void setTextStyle(const UIFont &font, double size, const QColor &color);

    const CityGuide cityGuide_;
    const CLLocationCoordinate2D itemLocation_;
    const Options options_;
    const std::shared_ptr<UILabel> personIcon_;
    const std::shared_ptr<GuideLabel> distanceLabel_;
    Subscription positionChanges_, originChanges_;
};
