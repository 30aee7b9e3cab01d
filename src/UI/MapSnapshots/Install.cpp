/*
 * Adds a catalogue page with two still maps, built from a view that acts as its own delegate. The
 * constructor sets the region, the pin and the circle, and the base view then asks the same object
 * how to draw them. One sample spans about a kilometre and the other a thousand, so the page
 * covers both a small and a very large area.
 */
#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/MapView/Overlays/MKCircleRenderer.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/MapSnapshots/RZMapSnapshotView.h"
#include "UI/Navigation/FeatureRegistry.h"

namespace {

// A town's centre with a pin and a circle around it.
class SampleSnapshot : public RZMapSnapshotView, public RZMapSnapshotViewDelegate
{
public:
    SampleSnapshot(const CLLocationCoordinate2D &center, double radius)
        : circle_(std::make_shared<MKCircle>(center, radius))
    {
        // Has to come before the pin and the circle, because the base view asks its delegate while
        // they are being added. Without it the circle would get a null renderer.
        setDelegate(this);
        // The sides equal the circle's diameter, so a radius of 600 gives 1200 by 1200 metres.
        setRegion(MKCoordinateRegionMakeWithDistance(center, 2 * radius, 2 * radius));
        setRegionInsets({16, 16, 16, 16});
        addAnnotation(std::make_shared<MKPointAnnotation>(center, "Centre"));
        addOverlay(circle_);
    }

    std::shared_ptr<MKAnnotationView> mapSnapshotViewViewForAnnotation(RZMapSnapshotView &,
                                                                       const std::shared_ptr<MKAnnotation> &) override
    {
        return nullptr;
    }

    std::shared_ptr<MKOverlayRenderer> mapSnapshotViewRendererForOverlay(RZMapSnapshotView &,
                                                                         const std::shared_ptr<MKOverlay> &) override
    {
        const auto renderer = std::make_shared<MKCircleRenderer>(circle_);
        renderer->setStrokeColor(resvanaBrightBlueColor());
        renderer->setLineWidth(2);
        return renderer;
    }

private:
    const std::shared_ptr<MKCircle> circle_;
};

} // namespace

static void showMapSnapshots(CatalogueSheet &sheet)
{
    sheet.card("A town");
    sheet.add(std::make_shared<SampleSnapshot>(CLLocationCoordinate2D{38.725, -9.15}, 600), 200);
    sheet.card("A country");
    sheet.add(std::make_shared<SampleSnapshot>(CLLocationCoordinate2D{35.02, 135.75}, 500'000), 200);
}

void installUIMapSnapshots(FeatureRegistry &app)
{
    app.addCataloguePage({"Map snapshots", "Still maps with pins and overlays", showMapSnapshots});
}
