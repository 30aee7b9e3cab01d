/*
 * Builds and fills the search box. Loading the layout sets the member views, through the names in
 * fields() or through makeLayout, and the rest of the code uses them without checking for null.
 * Texts are set apart from the layout, so a change of language can repeat them without building
 * the views again.
 */
#include "iPhoneUI/ViewControllers/LandingPage/RZUFILandingPageSearchView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"

const SSVShippedLayout RZUFILandingPageSearchView::shippedLayout("RZUFILandingPageSearchView",
                                                                 &RZUFILandingPageSearchView::makeLayout);

RZUFILandingPageSearchView::RZUFILandingPageSearchView() : SSVContainerView("RZUFILandingPageSearchView")
{
    // Must come before the lines below, which already use the views that loading sets.
    loadServerSideView();
    checkinDateView_->setCompactMode(true);
    checkoutDateView_->setCompactMode(true);
    groupSearchOptionsView_->setCompactMode(true);
    localize();
}

const Fields &RZUFILandingPageSearchView::fields() const
{
    using Self = RZUFILandingPageSearchView;
    // Ties the names used in a layout to the members. All five are required because the code
    // dereferences each of them. The table is built once and shared by all instances.
    static const Fields table = SSVContainerView::fields().with({
        field("checkinDateView", &Self::checkinDateView_).required(),
        field("checkoutDateView", &Self::checkoutDateView_).required(),
        field("searchButton", &Self::searchButton_).required(),
        field("groupSearchOptionsView", &Self::groupSearchOptionsView_).required(),
        field("searchBoxTitleLabel", &Self::searchBoxTitleLabel_).required(),
    });
    return table;
}

void RZUFILandingPageSearchView::localize()
{
    // The box's title isn't set here, as it needs the name of the place; updateSearchTitleText
    // does that.
    checkinDateView_->setTitle(translatedStringForTag("check_in"));
    checkoutDateView_->setTitle(translatedStringForTag("check_out"));
    showTranslation(*searchButton_, "search");
}

void RZUFILandingPageSearchView::updateSearchTitleText(const QString &place)
{
    searchBoxTitleLabel_->setText(translatedStringForTag("ios_spotlight_ufi_lp_search", place));
}

std::shared_ptr<UIView> RZUFILandingPageSearchView::makeLayout()
{
    constexpr double gap = 8, rowHeight = 52;
    auto root = std::make_shared<UIView>();
    showAsCard(*root);
    root->setBackgroundColor(resvanaYellowColor());
    searchBoxTitleLabel_ = styledLabel(resvanaTitleMedium(), resvanaNavyBlueColor(), 2);
    checkinDateView_ = std::make_shared<RZSimpleDateView>();
    checkoutDateView_ = std::make_shared<RZSimpleDateView>();
    groupSearchOptionsView_ = std::make_shared<RZGroupSearchDetailsView>();
    searchButton_ = std::make_shared<CustomButton>();
    searchButton_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    searchButton_->titleLabel()->setFont(resvanaTitleMedium());

    const auto dates = rowOf({checkinDateView_, checkoutDateView_}, gap);
    // Both dates get half the row each, however long their texts are.
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    for (UIView *box : std::initializer_list<UIView *>{checkinDateView_.get(), checkoutDateView_.get(),
                                                       groupSearchOptionsView_.get()}) {
        box->setBackgroundColor(Qt::white);
        // Without clipping, the content of a box could draw over its rounded corners.
        box->setClipsToBounds(true);
        box->layer()->setCornerRadius(3);
    }
    addFillingSubview(*root, columnOf({searchBoxTitleLabel_, dates, groupSearchOptionsView_, searchButton_}, gap),
                      {gap, gap, gap, gap});
    // These are minimums, so rows can grow with their content. With three gaps and two insets of
    // 8, the box is at least 52 + 52 + 44 + 40 = 188 high, plus its title.
    activate({
        dates->height() >= rowHeight,
        groupSearchOptionsView_->height() >= rowHeight,
        searchButton_->height() >= 44,
    });
    return root;
}
