#include "iPhoneUI/ViewControllers/Destinations/China/RZSDCRecentsTitleView.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZSDCRecentsTitleView::RZSDCRecentsTitleView(std::function<void()> clear)
    : clearButton_(std::make_shared<UIButton>()),
      activityIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    constexpr double margin = 15;
    setBackgroundColor(Qt::white);
    const auto title = styledLabel("ios_sidebar_menu_searched"_tag, resvanaBody(), resvanaGrayColor());
    title->setAccessibilityTraits(TraitHeader);
    clearButton_->titleLabel()->setFont(resvanaBodySmall());
    clearButton_->setTitleColor(resvanaGrayColor());
    showTranslation(*clearButton_, "ios_clickable_search_clear_recents");
    clearButton_->onTap(std::move(clear));
    activityIndicator_->setColor(resvanaGrayColor());
    const auto bottomBorder = std::make_shared<UIView>();
    bottomBorder->setBackgroundColor(resvanaGrayColor04());
    addConstrainedSubviews(*this, {title, clearButton_, activityIndicator_, bottomBorder});
    activate({
        title->leading() == leading() + margin,
        title->centerY() == centerY(),
        clearButton_->leading() >= title->trailing(),
        clearButton_->trailing() == trailing() - margin,
        clearButton_->centerY() == centerY(),
        activityIndicator_->centerX() == clearButton_->centerX(),
        activityIndicator_->centerY() == centerY(),
        bottomBorder->leading() == leading(),
        bottomBorder->trailing() == trailing(),
        bottomBorder->bottom() == bottom(),
        bottomBorder->height() == 1,
    });
}

void RZSDCRecentsTitleView::setBusy(bool busy)
{
    clearButton_->setHidden(busy);
    busy ? activityIndicator_->startAnimating() : activityIndicator_->stopAnimating();
}
