#pragma once

#include "iPhoneUI/ViewControllers/Guides/Place/PlaceTracking.h"

#include "Platform/Views/UIView.h"

class RZGuideLocationDetailHeaderImageTableViewHeader;
class UIButton;

// The top of a place's details: its photo, its name, and a button that saves it.
class PlaceHeaderView : public UIView
{
public:
    // A tap on the photo shows all photos, if the guide has any on the device.
    PlaceHeaderView(const CityGuide &guide, std::shared_ptr<const RZGuideLocation> location,
                    const PlaceTracking &tracking, std::function<void()> showPhotos);

    static double heightFor(GuidePlaceKind kind, double tableHeight);

    // Extends the photo upwards, into the space above a list that is pulled down.
    void stretch(double distance);

    void layoutSubviews() override;

private:
    void addSaveButton();
    void showSavedPlaces();
    void toggleSavedPlace();
    void showMessage(const QString &text);

    const std::shared_ptr<const RZGuideLocation> location_;
    const std::shared_ptr<const SavedPlaces> savedPlaces_;
    const PlaceTracking tracking_;
    const std::shared_ptr<RZGuideLocationDetailHeaderImageTableViewHeader> header_;
    std::shared_ptr<NSLayoutConstraint> headerTop_;
    std::shared_ptr<UIButton> savedPlaceButton_; // null for a district
    std::shared_ptr<UIView> savedPlaceMessage_;
    Subscription savedPlacesChanges_, messageTimer_;
    bool hasRequestedPhoto_ = false;
};
