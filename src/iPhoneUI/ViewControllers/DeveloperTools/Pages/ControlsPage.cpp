/*
 * Shows the platform's basic controls, without the design system's own classes: buttons, switches,
 * a stepper, segments, a slider, progress and a blurred area with a toolbar. The helpers set up
 * the controls and add them to the sheet one card after another. Only the progress card is live:
 * its slider and its button both write to the same progress bar. Those handlers hold plain
 * pointers, so the sheet has to keep the controls alive.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UIProgressView.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Controls/UISlider.h"
#include "Platform/Controls/UIStepper.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Controls/UIVisualEffectView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/ImageDrawing.h"

static void addButtons(CatalogueSheet &sheet)
{
    const auto patch = [](const QColor &color) { return resizableImageFromColor(color, Qt::transparent, 8); };
    // Gives every button a background for the normal, highlighted and disabled states, whatever
    // isEnabled says, so that switching a button on or off later needs no new images.
    const auto make = [&](const QString &title, bool isEnabled) {
        auto button = std::make_shared<UIButton>();
        button->setTitle(title);
        button->setTitleColor(resvanaGrayColor(), StateDisabled);
        button->setBackgroundImage(patch(resvanaBrightBlueColor()));
        button->setBackgroundImage(patch(resvanaNavyBlueColor()), StateHighlighted);
        button->setBackgroundImage(patch(resvanaGrayColor05()), StateDisabled);
        button->setEnabled(isEnabled);
        return button;
    };
    sheet.card("Buttons");
    sheet.addRow({make("Reserve", true), make("Sold out", false)}, 44);
    sheet.addNamed("Taxes and charges", std::make_shared<UIButton>(UIButtonType::DetailDisclosure));
}

static void addChoices(CatalogueSheet &sheet)
{
    const auto breakfast = std::make_shared<UISwitch>(), parking = std::make_shared<UISwitch>();
    breakfast->setOn(true);
    parking->setEnabled(false);
    const auto order = std::make_shared<UISegmentedControl>(QStringList{"Price", "Distance", "Rating"});
    // Selects the first segment, so Price is chosen from the start.
    order->setSelectedSegmentIndex(0);

    sheet.card("Choices");
    sheet.addNamed("Breakfast", breakfast);
    sheet.addNamed("Parking, not offered here", parking);
    const auto guests = std::make_shared<UIStepper>();
    // Only the upper end is set; the lower end, the step and the first value remain the stepper's
    // defaults.
    guests->setMaximumValue(4);
    sheet.addNamed("Guests", guests);
    sheet.add(order);
}

static void addProgress(CatalogueSheet &sheet)
{
    const auto progress = std::make_shared<UIProgressView>();
    progress->setProgress(0.3);
    const auto waiting = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    waiting->startAnimating();

    const auto slider = std::make_shared<UISlider>();
    // The same value as the bar's. It must be set by hand, as the two are linked only by the
    // handler below, which runs when the value changes.
    slider->setValue(0.3);
    // The slider's handler holds the slider as a plain pointer: a shared one would make the slider
    // own itself through its handler and never be released. The link goes one way, so advancing
    // the bar with the button leaves the slider where it is.
    slider->on(ValueChanged,
               [slider = slider.get(), progress = progress.get()] { progress->setProgress(slider->value()); });

    sheet.card("Progress");
    sheet.add(slider);
    sheet.addNamed("Looking for rooms", waiting);
    sheet.add(progress);
    sheet.addButton("Advance", [progress = progress.get()] {
        // The steps from 0.3 are 0.55, 0.8, 1 and then 0. The minimum matters for the third, which
        // would otherwise be 1.05.
        progress->setProgress(progress->progress() < 1 ? std::min(1.0, progress->progress() + 0.25) : 0, true);
    });
}

static void addBlur(CatalogueSheet &sheet)
{
    const auto photo = std::make_shared<UIView>();
    // The stripes start outside the view, at -20 and -30, and are rotated as well, so without
    // clipping they would cover the surroundings and the round corners.
    photo->setClipsToBounds(true);
    photo->layer()->setCornerRadius(12);
    const QColor colors[] = {resvanaNavyBlueColor(), resvanaBrightBlueColor(), resvanaYellowColor(),
                             resvanaGreenColor()};
    // 24 stripes of 28 reach from x = -20 to 652 before they are turned, and the four colours
    // repeat every 112. Their height of 220 exceeds the 140 of the card, which leaves a margin for
    // the slanted ends.
    for (int stripe = 0; stripe < 24; ++stripe) {
        const auto view = std::make_shared<UIView>(QRectF(stripe * 28 - 20, -30, 28, 220));
        view->setBackgroundColor(colors[stripe % 4]);
        view->setTransform(QTransform().rotate(20));
        photo->addSubview(view);
    }
    const auto blur = std::make_shared<UIVisualEffectView>(UIBlurEffectStyle::Light);
    const auto toolbar = std::make_shared<UIToolbar>();
    toolbar->setItems({std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Cancel),
                       std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace),
                       std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Done)});
    // Has to come after the stripes: later subviews lie in front, and the blur acts on what is
    // behind it.
    addConstrainedSubviews(*photo, {blur, toolbar});
    // The blur covers 60 % of the width, centred, from y = 16 to 68. The toolbar gets no height
    // here and is only tied to the lower edge and the sides, so it uses its own.
    activate({
        blur->centerX() == photo->centerX(),
        blur->top() == photo->top() + 16,
        blur->width() == photo->width() * 0.6,
        blur->height() == 52,
        toolbar->leading() == photo->leading(),
        toolbar->trailing() == photo->trailing(),
        toolbar->bottom() == photo->bottom(),
    });

    sheet.card("Blur and toolbar");
    sheet.add(photo, 140);
}

void showControls(CatalogueSheet &sheet)
{
    addButtons(sheet);
    addChoices(sheet);
    addProgress(sheet);
    addBlur(sheet);
}
