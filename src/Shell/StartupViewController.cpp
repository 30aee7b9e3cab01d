/*
 * Builds the start screen as one scrolling column: a picture on top, the sections from
 * startScreenParts overlapping its lower edge, and a card of selling points. The sections are
 * child view controllers, and search() finds the form among them. Each time the screen appears,
 * the form gets its delegate and the search settings; when it asks for hotels, the results screen
 * is pushed with those same settings. Texts are filled in by languageChange, at loading and after
 * each change of language.
 */
#include "Shell/StartupViewController.h"

#include "Core/Localization/SellingPoints.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Shell/TopLevelScreens.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsPresentationController.h"
#include "iPhoneUI/ViewControllers/Search/SearchOptionsViewController.h"

StartupViewController::StartupViewController() : parts_(columnOf({}, 16)), sellingPoints_(columnOf({}, 14)) {}

void StartupViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor05());
    const auto scroll = std::make_shared<UIScrollView>(view()->bounds());
    scroll->setAutoresizingMask(FlexibleSize);
    scroll->setAlwaysBounceVertical(true);
    view()->addSubview(scroll);
    const auto picture = makePicture();
    addConstrainedSubviews(*scroll, {picture, parts_});
    // The child is added before its view is used and told of its parent afterwards, which is the
    // order that view controller containment requires. search() and languageChange() find the
    // sections through this child list.
    for (const auto &part : startScreenParts()) {
        addChildViewController(part);
        parts_->addArrangedSubview(part->view());
        part->didMoveToParentViewController(this);
    }
    sellingPoints_->setLayoutMargins({18, 16, 18, 16});
    sellingPoints_->setLayoutMarginsRelativeArrangement(true);
    showAsCard(*sellingPoints_);
    parts_->addArrangedSubview(sellingPoints_);

    // The content guide spans all that scrolls, and the sight guide the part of the screen between
    // the bars.
    const auto content = std::make_shared<UILayoutGuide>(), sight = std::make_shared<UILayoutGuide>();
    scroll->addLayoutGuide(content);
    view()->addLayoutGuide(sight);
    constexpr double widest = 600; // a readable line length
    // Heights: with a sight of 600 and parts of 300, the content is held at 600 and the picture
    // gets 600 - 24 - 300 + 40 = 316. With parts of 700 the picture falls to its minimum of 180,
    // and the content grows to 180 - 40 + 700 + 24 = 864 and scrolls. Widths: a view of 400 gives
    // parts of 368. In a view of 800 the wish for 768 yields to the required limit of 600, and the
    // column is centred.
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
    // The figures can arrive after the screen is built, so the rows are made anew.
    figuresChange_ = NotificationCenter::observe("ResvanaUSPsDidUpdate", [this](const auto &) { showSellingPoints(); });
    // Nothing above has set the title or the selling points; this fills them in for the first
    // time.
    languageChange();
}

SearchOptionsViewController *StartupViewController::search() const
{
    for (const auto &part : childViewControllers()) {
        if (auto *search = dynamic_cast<SearchOptionsViewController *>(part.get()))
            return search;
    }
    return nullptr;
}

void StartupViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Checked at each appearance, because the answer depends on the time of day. It goes to the
    // shared search options and, with the settings, to the form.
    const bool isLastNightAvailable = searchSettings_.checkAndStoreIsResvanaAfterMidnightAvailable();
    Resvana::currentResvana()->searchOptions()->setResvanaAfterMidnightAvailable(isLastNightAvailable);
    if (auto *form = search()) {
        form->setDelegate(this);
        form->setResvanaSearchSettings(searchSettings_);
    }
}

void StartupViewController::showHotels(SearchOptionsViewController &)
{
    safePushViewController(*this, std::make_shared<HotelResultsPresentationController>(searchSettings_), true);
}

std::shared_ptr<UIView> StartupViewController::makePicture()
{
    const auto picture = std::make_shared<UIImageView>(UIImage::named("StartScreen"));
    // Filling the frame can make the image larger than the view, hence the clipping.
    picture->setContentMode(UIViewContentMode::ScaleAspectFill);
    picture->setClipsToBounds(true);
    // At priority 1 the image's own size loses even to the constraints of priority 2 in
    // viewDidLoad, so the layout alone decides how large the picture is.
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        picture->setContentHuggingPriority(1, axis);
        picture->setContentCompressionResistancePriority(1, axis);
    }
    picture->setIsAccessibilityElement(false);
    const auto shade = std::make_shared<RZGradientView>();
    // Fully clear up to 0.4 of the way, then rising to an alpha of 0.65 at the end.
    shade->setLocationsAndAlphas({{0, 0}, {0.4, 0}, {1, 0.65}});
    addFillingSubview(*picture, shade);
    return picture;
}

void StartupViewController::languageChange()
{
    setTitle(translatedStringForTag("app_name"));
    // Before loading there are no sections to translate; viewDidLoad calls this method again.
    if (!isViewLoaded())
        return;
    showSellingPoints();
    for (const auto &part : childViewControllers())
        ::languageChange(*part);
}

void StartupViewController::showSellingPoints()
{
    // The rows are rebuilt from nothing, so repeated calls don't add duplicates.
    removeAllSubviews(*sellingPoints_);
    for (const QString &text : uniqueSellingPointStrings()) {
        const auto tick = labelWithCustomFont(resvanaFontWithSize(18), "ricon-tickfull", resvanaGreenColor());
        // The tick keeps its natural width, and spare width goes to the text.
        tick->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
        const auto label = styledLabel(resvanaSystemFourteen(), resvanaGrayColor01(), 0);
        label->setText(text);
        sellingPoints_->addArrangedSubview(rowOf({tick, label}, 10, UIStackViewAlignment::Center));
    }
}
