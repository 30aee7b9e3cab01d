/*
 * Lets the user span a rectangle over a map with three fingers, then search in it or dismiss it.
 * The gesture recognizer calls followTouches(), which places the rectangle and both buttons and
 * shows them. They stay after the fingers lift, until one of the buttons or a caller runs close().
 * The frame of regionView_ is the only record of the chosen area.
 */
#include "iPadUI/ResultsMap/MapRectangleSelection.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPolygonF>

static constexpr size_t fingers = 3;

MapRectangleSelection::MapRectangleSelection(UIView &map, std::function<void(const QRectF &)> search)
    : regionView_(std::make_shared<UIView>()), btnCloseRegionView_(std::make_shared<UIButton>(QRectF(0, 0, 44, 44))),
      btnSearchThisRegion_(std::make_shared<UIButton>()),
      longPressRecognizer_(std::make_shared<UILongPressGestureRecognizer>([this] { followTouches(); }))
{
    regionView_->setBackgroundColor(Qt::black);
    regionView_->setAlpha(0.6);
    btnCloseRegionView_->setImage(iconImage("ricon-cancel", 28, resvanaNavyBlueColor()));
    btnCloseRegionView_->onTap([this] { close(); });
    btnSearchThisRegion_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    btnSearchThisRegion_->setContentEdgeInsets({10, 14, 10, 14});
    btnSearchThisRegion_->setTitleColor(Qt::white);
    btnSearchThisRegion_->titleLabel()->setFont(resvanaBodyBold());
    btnSearchThisRegion_->onTap([this, search = std::move(search)] {
        // Hiding leaves the frame as it is, so the search still gets the rectangle after close().
        close();
        search(regionView_->frame());
    });
    longPressRecognizer_->setNumberOfTouchesRequired(fingers);
    longPressRecognizer_->setMinimumPressDuration(0);
    longPressRecognizer_->setAllowableMovement(1000);

    map.addSubview(regionView_);
    map.addSubview(btnCloseRegionView_);
    map.addSubview(btnSearchThisRegion_);
    map.addGestureRecognizer(longPressRecognizer_);
    // Also sizes the search button, whose width followTouches() needs.
    updateTitles();
    close();
}

void MapRectangleSelection::updateTitles()
{
    setAccessibilityText(*btnCloseRegionView_, "cancel");
    showTranslation(*btnSearchThisRegion_, "search_hotels_here");
    btnSearchThisRegion_->sizeToFit();
}

void MapRectangleSelection::followTouches()
{
    // As fingers lift, fewer touches may be left, and asking for the third would go out of range.
    // The last full rectangle then stays.
    if (longPressRecognizer_->numberOfTouches() != fingers)
        return;
    QPolygonF touches;
    for (size_t index = 0; index < fingers; ++index)
        touches << longPressRecognizer_->locationOfTouch(index, longPressRecognizer_->view());
    QRectF rectangle = touches.boundingRect();
    QRectF button = btnSearchThisRegion_->frame();
    // The left edge stays and the right one moves. Touches from x 100 to 160 with a button 150
    // wide give a width of 160, so the rectangle ends at x 260.
    rectangle.setWidth(std::max(rectangle.width(), button.width() + 10));
    button.moveCenter(rectangle.center());
    button.moveTopLeft(button.topLeft().toPoint());

    regionView_->setFrame(rectangle);
    btnCloseRegionView_->setCenter(rectangle.topLeft());
    btnSearchThisRegion_->setFrame(button);
    setShown(true);
}

void MapRectangleSelection::setShown(bool isShown)
{
    regionView_->setHidden(!isShown);
    btnCloseRegionView_->setHidden(!isShown);
    btnSearchThisRegion_->setHidden(!isShown);
}
