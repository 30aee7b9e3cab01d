#pragma once

#include "Platform/MapView/MKAnnotationView.h"

class UIButton;

// A marker whose callout has buttons for directions and for the details.
class GuideMapAnnotationView : public MKAnnotationView
{
public:
    GuideMapAnnotationView(const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier);

    // Null until the marker is selected.
    const std::shared_ptr<UIButton> &routeButton() const { return routeButton_; }

    void setSelected(bool selected, bool animated) override;

private:
    void addButtons();

    std::shared_ptr<UIButton> routeButton_;
};
