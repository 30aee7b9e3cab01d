#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationTheme.h"
#include "Platform/Controls/PressableControl.h"

class PlacePhotoView;
class UILabel;

// An inspiration theme: its photo, title and number of places.
class ThemeTile : public PressableControl
{
public:
    ThemeTile();
    void show(const RZJSONGetInspirationTheme &theme);

protected:
    void stateChanged() override;

private:
    const std::shared_ptr<PlacePhotoView> photo_;
    const std::shared_ptr<UILabel> title_, count_;
};
