#pragma once

#include "Platform/Containers/Alerts/UIActionSheet.h"

class MKMapView;
class ScaleView;

// The sheet of the map's options button, and the scale bar that is shown with it.
class ResultsMapOptions : public Object, public UIActionSheetDelegate
{
public:
    struct Actions
    {
        std::function<void()> goBack, searchHere;
    };

    explicit ResultsMapOptions(std::shared_ptr<MKMapView> mapView);

    const std::shared_ptr<ScaleView> &scaleView() const { return scaleView_; }
    void show(const Actions &actions);

private:
    void switchMapType();
    void showScaleView();
    void fadeScaleView(double alpha);
    void actionSheetWillDismiss(UIActionSheet &, int) override { fadeScaleView(0); }

    const std::shared_ptr<MKMapView> mapView_;
    const std::shared_ptr<ScaleView> scaleView_;
};
