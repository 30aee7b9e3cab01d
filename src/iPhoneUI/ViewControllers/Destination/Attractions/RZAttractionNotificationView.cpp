/*
 * Arranges a full page by hand, without constraints. The constructor creates the parts and their
 * styles, while the table's rows and the buttons' actions come from the owner through the getters.
 * layoutSubviews() then stacks the title from the top and the button, table and message from the
 * bottom, and gives the space between to the picture. If too little is left, the picture is hidden
 * and the message is centred in the gap.
 */
#include "iPhoneUI/ViewControllers/Destination/Attractions/RZAttractionNotificationView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/RZWeatherIcons.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/Trips/StayPhoto.h"

// The leading :: selects the free function closeButton(), which the getter of the same name would
// hide here.
RZAttractionNotificationView::RZAttractionNotificationView(const QString &title, const QString &message,
                                                           const QUrl &icon)
    : titleLabel_(centeredLabel(title, resvanaHeading3Light(), resvanaGrayColor01())),
      messageLabel_(centeredLabel(message, resvanaHeading1Light(), resvanaGrayColor())),
      titleImageView_(std::make_shared<URLImageView>()), attractionTableView_(std::make_shared<UITableView>()),
      actionButton_(std::make_shared<UIButton>()),
      closeButton_(::closeButton(resvanaFontWithSize(14), resvanaBrightBlueColor()))
{
    setBackgroundColor(Qt::white);
    // Serves as both default and placeholder, so there is a picture without waiting for the icon,
    // and no activity indicator is needed.
    const UIImage rain = RZWeatherIcons::imageForWeatherType("rain", 100);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    titleImageView_->setDefaultImage(rain);
    titleImageView_->setPlaceholderImage(rain);
    titleImageView_->setHidesActivityIndicator(true);
    titleImageView_->setAccessibilityElementsHidden(true);
    showStayPhoto(*titleImageView_, icon);
    attractionTableView_->setBackgroundColor(Qt::transparent);
    attractionTableView_->setSeparatorColor(resvanaGrayColor04());
    attractionTableView_->setSeparatorInset({});
    attractionTableView_->setScrollEnabled(false);
    showTranslation(*actionButton_, "ios_misc_view_more");
    actionButton_->titleLabel()->setFont(resvanaTitle());
    actionButton_->setTitleColor(resvanaBrightBlueColor());
    // The list names its element type because the parts are pointers to different classes, from
    // which no common type could be deduced.
    for (const std::shared_ptr<UIView> &part : std::initializer_list<std::shared_ptr<UIView>>{
             titleLabel_, titleImageView_, messageLabel_, attractionTableView_, actionButton_, closeButton_})
        addSubview(part);
}

// From both ends; the picture takes what is left, and large text may leave too little to show it.
void RZAttractionNotificationView::layoutSubviews()
{
    const double width = bounds().width(), height = bounds().height();
    // The distances shrink with the page and are capped on tall ones: a height of 600 gives top
    // 40.2 and bottom 27, a height of 800 gives the limits 45 and 30.
    const double top = std::min(45.0, 0.067 * height), bottom = std::min(30.0, 0.045 * height);
    const double section = std::min(20.0, 0.029 * height), buttonHeight = 44, gap = 8;
    constexpr double side = 15, pictureGap = 15;
    const FrameLayout layout(*this, width, FrameLayout::Purpose::Place);

    layout.place(*closeButton_, {0, 15, 44, 44});
    // The inset of 45 on both sides keeps the centred title clear of the close button, which
    // reaches 44 from the left edge.
    const double titleBottom = layout.stack(*titleLabel_, 0, top, side + 30, side + 30);
    // Worked upwards from the bottom: at height 800 the button starts at 800 - 30 - 44 = 726, and
    // the table, 336 high, at 726 - 8 - 336 = 382.
    const QRectF button(side, height - bottom - buttonHeight, width - 2 * side, buttonHeight);
    const QRectF table(side, button.top() - gap - 0.42 * height, width - 2 * side, 0.42 * height);
    // Reuses the top distance as the side margin, so the message also gains width on small pages.
    const double messageWidth = width - 2 * top;
    const double messageHeight = FrameLayout::fittingSize(*messageLabel_, messageWidth).height();
    QRectF message(top, table.top() - section - messageHeight, messageWidth, messageHeight);
    const double pictureTop = titleBottom + pictureGap;
    constexpr double leastPictureHeight = 60;
    // Continuing with height 800, a title ending at 100 and a message 60 high: the message starts
    // at 302 and the picture gets 302 - 20 - 115 = 167. A message 180 high leaves only 47, so the
    // picture is hidden and the message moves to (100 + 382 - 180) / 2 = 151, with 51 free above
    // and below.
    const double pictureHeight = message.top() - section - pictureTop;
    titleImageView_->setHidden(pictureHeight < leastPictureHeight);
    if (titleImageView_->isHidden())
        message.moveTop((titleBottom + table.top() - messageHeight) / 2);
    layout.place(*actionButton_, button);
    layout.place(*attractionTableView_, table);
    layout.place(*messageLabel_, message);
    // Placed even when hidden; the limit keeps its height from becoming negative when the texts
    // overlap its space.
    layout.place(*titleImageView_, {side, pictureTop, width - 2 * side, std::max(0.0, pictureHeight)});
}
