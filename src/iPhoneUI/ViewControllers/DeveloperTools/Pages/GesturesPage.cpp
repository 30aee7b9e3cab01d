/*
 * Fills a sheet with two cards for trying out gestures. In the first, several recognizers share
 * one coloured label and replace its text with the gesture they saw. In the second, a card is
 * moved by a pan and scaled by a pinch inside a clipped area. Both are built once, after which the
 * recognizers' closures do the work.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Gestures/UIPinchGestureRecognizer.h"
#include "Platform/Views/Gestures/UISwipeGestureRecognizer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UILabel> pad(const QString &text, const QColor &color)
{
    auto pad = CatalogueSheet::label(text, resvanaSubtitle(), Qt::white);
    pad->setTextAlignment(TextAlignment::Center);
    pad->setBackgroundColor(color);
    pad->layer()->setCornerRadius(12);
    pad->setUserInteractionEnabled(true);
    return pad;
}

// Shows the recognized gesture on the area itself.
template <class Recognizer>
static std::shared_ptr<Recognizer> watch(UILabel *area, const QString &text)
{
    // The closure holds a bare pointer because it ends up with the area itself; a shared pointer
    // there could keep the area alive through its own recognizer.
    auto recognizer = std::make_shared<Recognizer>([area, text] { area->setText(text); });
    area->addGestureRecognizer(recognizer);
    return recognizer;
}

static void addTouches(CatalogueSheet &sheet)
{
    const auto area = pad("Tap, tap twice, hold or swipe", resvanaNavyBlueColor());
    const auto tap = watch<UITapGestureRecognizer>(area.get(), "A tap");
    const auto twice = watch<UITapGestureRecognizer>(area.get(), "Two taps");
    twice->setNumberOfTapsRequired(2);
    // A single tap waits until a second one has failed to come. Otherwise the first half of a
    // double tap would already show "A tap".
    tap->requireToFail(twice);
    watch<UILongPressGestureRecognizer>(area.get(), "Held");
    watch<UISwipeGestureRecognizer>(area.get(), "A swipe")->setDirection(SwipeLeft | SwipeRight);

    sheet.card("Touches");
    sheet.add(area, 96);
}

static void addDragging(CatalogueSheet &sheet)
{
    const auto table = std::make_shared<UIView>();
    table->setBackgroundColor(resvanaGrayColor05());
    table->setClipsToBounds(true);
    table->layer()->setCornerRadius(12);
    const auto card = pad("Drag me", resvanaBrightBlueColor());
    card->setFrame({100, 60, 110, 72});
    table->addSubview(card);

    const auto pan = std::make_shared<UIPanGestureRecognizer>();
    // The captures shadow the shared pointers with bare ones, so that the recognizer doesn't own
    // itself through its action.
    pan->addAction([pan = pan.get(), card = card.get()] {
        card->setCenter(card->center() + pan->translationIn(card->superview()));
        // Resetting makes the next translation a step rather than a total. Moves to 10 and then 15
        // points add 10 and 5; without the reset they would add 10 and 15.
        pan->setTranslation({}, card->superview());
    });
    const auto pinch = std::make_shared<UIPinchGestureRecognizer>();
    pinch->addAction([pinch = pinch.get(), card = card.get()] {
        // Sets the transform from the pinch's own scale instead of multiplying the old one, so a
        // new pinch starts from the original size.
        card->setTransform(QTransform::fromScale(pinch->scale(), pinch->scale()));
    });
    card->addGestureRecognizer(pan);
    // The pinch belongs to the table, so the two fingers needn't both fit on the small card.
    table->addGestureRecognizer(pinch);

    sheet.card("Dragging and pinching");
    sheet.note("Drag the card with one finger, and resize it with two.");
    sheet.add(table, 200);
}

void showGestures(CatalogueSheet &sheet)
{
    addTouches(sheet);
    addDragging(sheet);
}
