/*
 * Builds a black screen whose content fills it, with a heading over the top and a row with a
 * cancel and a confirm button over the bottom. The constructor just stores the parts, and
 * viewDidLoad() makes the views from them. The navigation bar is hidden on each appearance, since
 * the heading and the buttons take its place.
 */
#include "Platform/Pictures/PictureScreen.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Pictures/PictureCropView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIApplication.h"

PictureScreen::PictureScreen(std::shared_ptr<UIView> content, const QString &title, const QString &confirmTitle,
                             Action confirm, Action cancel)
    : content_(std::move(content)), confirmTitle_(confirmTitle), confirm_(std::move(confirm)),
      cancel_(std::move(cancel))
{
    setTitle(title);
}

void PictureScreen::viewDidLoad()
{
    const auto heading = std::make_shared<UILabel>();
    // The title is read once, here, so setting another one later doesn't change the heading.
    heading->setText(title());
    heading->setTextColor(Qt::white);
    heading->setTextAlignment(TextAlignment::Center);
    heading->setNumberOfLines(2);
    heading->setAccessibilityTraits(TraitHeader);
    const auto makeButton = [](const QString &title, UIFontWeight weight, const Action &action) {
        const auto button = std::make_shared<UIButton>(UIButtonType::System);
        button->setTintColor(Qt::white);
        button->titleLabel()->setFont(UIFont::systemFont(18, weight));
        button->setTitle(title);
        button->onTap(action);
        return button;
    };
    // The empty view stands between the two buttons as a spacer.
    const auto bar = rowOf({makeButton(UIApplication::shared().systemText("Cancel"), UIFontWeight::Regular, cancel_),
                            std::make_shared<UIView>(), makeButton(confirmTitle_, UIFontWeight::Semibold, confirm_)});
    view()->setBackgroundColor(Qt::black);
    view()->setTintColor(Qt::white);
    // The content goes in first, so that the heading and the buttons lie above it and aren't
    // covered.
    addFillingSubview(*view(), content_);
    addConstrainedSubviews(*view(), {heading, bar});
    // The bar's height is the constant with which PictureCropView keeps its hole and its dragging
    // clear of the bottom. A height of its own here could put the buttons over the area where the
    // picture is dragged.
    activate({
        heading->top() == view()->top() + 10,
        heading->height() == 50,
        heading->leading() == view()->leading() + 16,
        heading->trailing() == view()->trailing() - 16,
        bar->height() == PictureCropView::barHeight,
        bar->bottom() == view()->bottom(),
        bar->leading() == view()->leading() + 20,
        bar->trailing() == view()->trailing() - 20,
    });
}

void PictureScreen::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Done on each appearance and not once on loading, because a screen shown in between, such as
    // the picture library, may have brought the bar back.
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(true, animated);
}
