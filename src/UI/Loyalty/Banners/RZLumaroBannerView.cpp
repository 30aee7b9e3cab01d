/*
 * Shows a card with a mark, two texts and a chevron, and passes a tap on it to the block that the
 * owner has set. makeLayout() builds the card and is registered as the shipped layout, under the
 * name that the constructor gives to the base class. The texts reach the labels through bindings:
 * languageDidChange() puts them in boundObjects() and rebinds.
 */
#include "UI/Loyalty/Banners/RZLumaroBannerView.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/ViewUtilities/LayerEffects.h"

const SSVShippedLayout RZLumaroBannerView::shippedLayout("RZLumaroBannerView", &RZLumaroBannerView::makeLayout);

RZLumaroBannerView::RZLumaroBannerView() : SSVContainerView("RZLumaroBannerView")
{
    // Registered before the view loads, so that a layout can refer to it by name. The card from
    // makeLayout() calls the same method directly.
    addAction("handleLumaroBannerTap", [this] { handleLumaroBannerTap(); });
    loadServerSideView();
    // Gives the texts their first values. The class is named because a constructor doesn't reach
    // overrides in subclasses.
    RZLumaroBannerView::languageDidChange();
}

const Fields &RZLumaroBannerView::fields() const
{
    // Holds pointers to members, not to an object, so all instances can share it.
    static const Fields table = SSVContainerView::fields().with({
        field("titleLabel", &RZLumaroBannerView::titleLabel_),
        field("subtitleLabel", &RZLumaroBannerView::subtitleLabel_),
        field("shevronLabel", &RZLumaroBannerView::shevronLabel_),
    });
    return table;
}

std::shared_ptr<UIView> RZLumaroBannerView::makeLayout()
{
    const auto mark = std::make_shared<UIImageView>(RZLumaroBrandingProvider::currentBranding(32).image());
    titleLabel_ = styledLabel(resvanaHeader2(), resvanaGrayColor01(), 0);
    // The keys "title" and "subtitle" have to match those in languageDidChange().
    declareBinding(*titleLabel_, "textKeypath", "title");
    subtitleLabel_ = styledLabel(resvanaBody(), resvanaGrayColor(), 0);
    declareBinding(*subtitleLabel_, "textKeypath", "subtitle");
    shevronLabel_ = labelWithCustomFont(resvanaFontWithSize(18), forwardChevron(), resvanaGrayColor02());
    keepNaturalWidth(*mark);
    keepNaturalWidth(*shevronLabel_);

    const auto card = std::make_shared<UIView>();
    showAsCard(*card);
    addFillingSubview(
        *card,
        rowOf({mark, columnOf({titleLabel_, subtitleLabel_}, 2), shevronLabel_}, 12, UIStackViewAlignment::Center),
        {12, 16, 12, 12});
    card->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { handleLumaroBannerTap(); }));
    subtitleLabel_->setAccessibilityTraits(TraitButton);
    return card;
}

void RZLumaroBannerView::languageDidChange()
{
    boundObjects()->set("title", translatedStringForTag("lu_product_title"));
    boundObjects()->set("subtitle", translatedStringForTag("lu_learn_more_about_lumaro"));
    // Has to follow both set() calls, or the labels would keep the former texts.
    rebindProperties();
    updateDirection();
}

void RZLumaroBannerView::updateDirection()
{
    const bool isRTL = RZSettings::shared()->isRTL();
    // The labels are null until a layout has set them.
    for (const auto &label : {titleLabel_, subtitleLabel_}) {
        if (label)
            label->setTextAlignment(isRTL ? TextAlignment::Right : TextAlignment::Left);
    }
    if (shevronLabel_)
        shevronLabel_->setText(forwardChevron());
}

void RZLumaroBannerView::handleLumaroBannerTap()
{
    if (lumaroBannerTappedBlock_)
        lumaroBannerTappedBlock_();
}
