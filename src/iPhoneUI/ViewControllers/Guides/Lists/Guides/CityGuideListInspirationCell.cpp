/*
 * Builds the row that advertises the guides: a headline and a close button, with the selling
 * points below on pages that are swiped sideways. The layout is made once, in the constructor,
 * with larger fonts on a tablet. A tap on the close button only calls the function passed in, so
 * removing the row is up to the owner of the table.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuideListInspirationCell.h"

#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideSellingPoints.h"
#include "UI/Presentation/Scrolling/RZScrollView.h"

static std::shared_ptr<UIView> sellingPointPages()
{
    // Has to equal guideSellingPointCount for each point to fill one page. The row is this many
    // times as wide as the scroll view and is divided equally: at a width of 320 it is 960 wide,
    // and three points get 320 each.
    constexpr int pageCount = 3;
    std::vector<std::shared_ptr<UIView>> points;
    for (size_t index = 0; index < guideSellingPointCount; ++index)
        points.push_back(
            guideSellingPointView(index, UIFont::systemFont(Device::isTablet() ? 14 : 12), QColor(122, 145, 165)));
    const auto row = rowOf(points, 0, UIStackViewAlignment::Top);
    row->setDistribution(UIStackViewDistribution::FillEqually);

    const auto pages = std::make_shared<RZScrollView>();
    pages->setLayoutDirection(pages->isRightToLeft() ? RZLayoutDirection::RightToLeft : RZLayoutDirection::LeftToRight);
    pages->setPagingEnabled(true);
    pages->setShowsHorizontalScrollIndicator(false);
    addFillingSubview(*pages, row);
    // The equal height leaves nothing to scroll vertically.
    activate({row->width() == pages->width() * pageCount, row->height() == pages->height()});
    return pages;
}

CityGuideListInspirationCell::CityGuideListInspirationCell(std::function<void()> closeTapped)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto headline = styledLabel(UIFont::systemFont(Device::isTablet() ? 17 : 14), QColor(0, 153, 221), 2);
    headline->setMinimumScaleFactor(0.8);
    headline->setTextAlignment(TextAlignment::Center);
    headline->setText(joinedTexts(translatedStringForTag("ios_explorer_download_usp_1"),
                                  translatedStringForTag("ios_explorer_download_usp_2")));
    const auto close = closeButton(resvanaFontWithSize(Device::isTablet() ? 24 : 18), QColor(198, 198, 201));
    close->onTap(std::move(closeTapped));
    const auto pages = sellingPointPages();

    constexpr double headlineHeight = 40, fingertip = 44;
    UIView &content = *contentView();
    addConstrainedSubviews(content, {headline, close, pages});
    // The headline is centred and ends at the close button, so it keeps the same distance on the
    // other side: in a width of 320 it runs from 44 to 276. The pages start at 5 + 40 + 8 = 53,
    // which leaves them 92 of the row height of 145.
    activate({headline->top() == content.top() + 5, headline->height() == headlineHeight,
              headline->centerX() == content.centerX(), headline->trailing() == close->leading(),
              close->top() == content.top(), close->trailing() == content.trailing(), close->width() == fingertip,
              close->height() == fingertip, pages->top() == headline->bottom() + 8,
              pages->leading() == content.leading(), pages->trailing() == content.trailing(),
              pages->bottom() == content.bottom()});
}
