/*
 * Stacks a title, two date tiles, the guest options and a search button in a yellow card. The
 * constructor's load has to fill the fields before anything else touches them. Texts and values
 * stay out of makeLayout: updateViewWithCurrentResvana sets them from a stay and can be called
 * again whenever the stay changes. Taps are left to the owner, which reaches the parts through the
 * accessors.
 */
#include "iPadUI/LandingPage/RZUFILandingPageSearchIpadView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPadUI/LandingPage/RZUFILandingPageIpadDateView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"

const SSVShippedLayout RZUFILandingPageSearchIpadView::shippedLayout("RZUFILandingPageSearchIpadView",
                                                                     &RZUFILandingPageSearchIpadView::makeLayout);

RZUFILandingPageSearchIpadView::RZUFILandingPageSearchIpadView() : SSVContainerView("RZUFILandingPageSearchIpadView")
{
    loadServerSideView();
    // Must follow the load, because groupSearchOptionsView_ is null until then.
    groupSearchOptionsView_->setCompactMode(true);
}

const Fields &RZUFILandingPageSearchIpadView::fields() const
{
    using Self = RZUFILandingPageSearchIpadView;
    static const Fields table = SSVContainerView::fields().with({
        field("checkinDateView", &Self::checkinDateView_).required(),
        field("checkoutDateView", &Self::checkoutDateView_).required(),
        field("searchButton", &Self::searchButton_).required(),
        field("groupSearchOptionsView", &Self::groupSearchOptionsView_).required(),
        field("searchBoxTitleLabel", &Self::searchBoxTitleLabel_).required(),
    });
    return table;
}

std::shared_ptr<UIView> RZUFILandingPageSearchIpadView::makeLayout()
{
    constexpr double gap = 12;
    searchBoxTitleLabel_ = styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0);
    checkinDateView_ = std::make_shared<RZUFILandingPageIpadDateView>();
    checkoutDateView_ = std::make_shared<RZUFILandingPageIpadDateView>();
    groupSearchOptionsView_ = std::make_shared<RZGroupSearchDetailsView>();
    groupSearchOptionsView_->setBackgroundColor(Qt::white);
    groupSearchOptionsView_->layer()->setCornerRadius(3);
    searchButton_ = std::make_shared<CustomButton>();
    // The caps of 15 keep the picture's corners unscaled while its middle stretches to the
    // button's size.
    searchButton_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    searchButton_->titleLabel()->setFont(resvanaTitleMedium());

    const auto dates = rowOf({checkinDateView_, checkoutDateView_}, gap);
    // Gives both tiles the same width even when one weekday or month name is longer than the
    // other.
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    auto root = std::make_shared<UIView>();
    showAsCard(*root);
    root->setBackgroundColor(resvanaYellowColor());
    addFillingSubview(*root, columnOf({searchBoxTitleLabel_, dates, groupSearchOptionsView_, searchButton_}, gap),
                      {16, 20, 20, 20});
    // Only these two heights are fixed here; the title and the date tiles get theirs from their
    // content.
    activate({groupSearchOptionsView_->height() == 56, searchButton_->height() == 50});
    return root;
}

void RZUFILandingPageSearchIpadView::updateViewWithCurrentResvana(const Resvana &stay)
{
    rebindProperties();
    AttributedString title(translatedStringForTag("ios_t_sb_search"), {.font = resvanaHeading2()});
    // One label shows both texts: the sub-header follows a line break in its own font.
    title.append({'\n' + translatedStringForTag("ios_t_sb_search_sub_header"), {.font = resvanaSubtitle()}});
    searchBoxTitleLabel_->setAttributedText(title);
    showTranslation(*searchButton_, "search");
    // An invalid check-in or check-out leaves the date that its tile already shows.
    checkinDateView_->setDate(stay.checkin(), translatedStringForTag("check_in_date"));
    checkoutDateView_->setDate(stay.checkout(), translatedStringForTag("check_out_date"));
    groupSearchOptionsView_->setGroupSearchOptions(stay.searchOptions()->guestInfo());
}
