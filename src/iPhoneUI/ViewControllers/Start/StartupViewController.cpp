/*
 * Assembles the start screen from registered parts and buttons. Loading the view creates each part
 * once, as a child controller in a column below the picture, with the selling points last. It ends
 * by calling languageDidChange, which makes the buttons and fills in the selling points, so the
 * first display and a later language change take the same path. Notifications afterwards refresh
 * only the buttons' visibility or the selling points.
 */
#include "iPhoneUI/ViewControllers/Start/StartupViewController.h"

#include "Core/Support/CoreNotifications.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPhoneUI/ViewControllers/Start/SellingPointsRows.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

StartupViewController::StartupViewController(std::vector<StartScreenPart> parts, std::vector<StartScreenButton> buttons)
    : registeredParts_(std::move(parts)), registeredButtons_(std::move(buttons)), parts_(columnOf({}, 16)),
      sellingPoints_(columnOf({}, 14))
{
    showTranslation(*this, "app_name");
}

void StartupViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor05());
    const auto scroll = std::make_shared<UIScrollView>(view()->bounds());
    scroll->setAutoresizingMask(FlexibleSize);
    scroll->setAlwaysBounceVertical(true);
    view()->addSubview(scroll);
    const auto picture = makeStartPicture();
    addConstrainedSubviews(*scroll, {picture, parts_});
    for (const StartScreenPart &registered : registeredParts_) {
        const auto part = registered.make();
        // A part may decline to appear by returning null; it then leaves no gap in the column.
        if (!part)
            continue;
        // UIKit's order for adding a child: parent first, then the view, then the notice that the
        // move is complete.
        addChildViewController(part);
        parts_->addArrangedSubview(part->view());
        part->didMoveToParentViewController(this);
    }
    sellingPoints_->setLayoutMargins({18, 16, 18, 16});
    sellingPoints_->setLayoutMarginsRelativeArrangement(true);
    showAsCard(*sellingPoints_);
    parts_->addArrangedSubview(sellingPoints_);

    // The first guide spans all that scrolls; the second is the area between the bars and stays
    // put.
    const auto content = std::make_shared<UILayoutGuide>(), sight = std::make_shared<UILayoutGuide>();
    scroll->addLayoutGuide(content);
    view()->addLayoutGuide(sight);
    constexpr double widest = 600; // a readable line length
    // The content's height is the picture plus the parts less 16, as the parts overlap the picture
    // by 40 and leave 24 below. With 600 visible and parts of 300, the picture grows to 316 and
    // nothing scrolls. With parts of 500 it shrinks to its minimum of 180, and the content is 664
    // tall.
    activate({
        content->top() == scroll->top(),
        content->bottom() == scroll->bottom(),
        content->height() >= sight->height(),
        sight->top() == topLayoutGuide()->bottom(),
        sight->bottom() == bottomLayoutGuide()->top(),
        picture->leading() == scroll->leading(),
        picture->trailing() == scroll->trailing(),
        picture->top() == scroll->top(),
        picture->width() == view()->width(),
        picture->height() >= sight->height() * 0.3,
        parts_->top() == picture->bottom() - 40,
        (parts_->height() == 0).withPriority(2), // the image takes the remaining height
        (content->height() == 0).withPriority(2),
        parts_->bottom() == content->bottom() - 24,
        parts_->centerX() == scroll->centerX(),
        parts_->width() <= widest,
        (parts_->width() == view()->width() - 32).withPriority(UILayoutPriorityRequired - 1),
    });
    figuresObserver_ = NotificationCenter::observe(ResvanaUSPsDidUpdate, [this](const auto &) { showSellingPoints(); });
    languageDidChange();
}

// Old subscriptions go along with the old buttons; otherwise each language change would add
// another set of observers.
void StartupViewController::makeButtons()
{
    buttons_.clear();
    buttonObservers_.clear();
    for (const StartScreenButton &registered : registeredButtons_) {
        buttons_.push_back(registered.make(*this));
        for (const QString &change : registered.changes)
            buttonObservers_.on(change, [this] { showButtons(); });
    }
    showButtons();
}

// Both lists have the same order, so an index finds a button and its rule. Hidden buttons stay in
// buttons_ and can return later.
void StartupViewController::showButtons()
{
    UINavigationItem::Items shown;
    for (size_t i = 0; i < buttons_.size(); ++i) {
        if (registeredButtons_[i].isShown())
            shown.push_back(buttons_[i]);
    }
    navigationItem(*this).setRightBarButtonItems(shown);
}

void StartupViewController::languageDidChange()
{
    makeButtons();
    showSellingPoints();
}

// The leading :: selects the free function; without it the name would find this member, which
// takes no arguments.
void StartupViewController::showSellingPoints()
{
    ::showSellingPoints(*sellingPoints_, resvanaGrayColor01());
}
