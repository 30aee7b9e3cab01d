/*
 * Builds the view of a recents list and lays it out by hand. The constructor stacks the table, the
 * message, the bar and the banner in that order, so a later one lies above an earlier one where
 * they overlap. The setters change texts and flags, and layoutSubviews() derives the frames from
 * isOffline_ and from whether the bar is hidden. A setter that changes either of these therefore
 * has to ask for a new layout.
 */
#include "iPhoneUI/ViewControllers/Recents/RecentsView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/Presentation/Overlays/NoInternetView.h"

static constexpr double bottomBarHeight = 44, messageMargin = 32;

RecentsView::RecentsView()
    : UIView({0, 0, 320, 480}), noInternetView_(std::make_shared<NoInternetView>(bounds().width())),
      lblNoBooked_(styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0)),
      lblEdit_(styledLabel(UIFont::systemFont(13), resvanaNavyBlueColor04(), 2)), btnEdit_(std::make_shared<UIButton>())
{
    setBackgroundColor(Qt::white);
    setClipsToBounds(true);
    setAutomaticLayoutDirectionChangeEnabled(*this, true);
    hotelsTable_->setSeparatorInset({});
    hotelsTable_->setEstimatedRowHeight(130);
    lblNoBooked_->setTextAlignment(TextAlignment::Center);
    fillBottomBar();
    addSubview(hotelsTable_);
    addSubview(lblNoBooked_);
    addSubview(bottomBar_);
    addSubview(noInternetView_);
    noInternetView_->show(false, false);
    // Gives the label and the button their first texts, since fillBottomBar() sets only their
    // looks.
    showEditing(false);
}

void RecentsView::fillBottomBar()
{
    btnEdit_->setBackgroundImage(UIImage::named("CallToActionBackground").stretchable(15, 15));
    btnEdit_->titleLabel()->setFont(UIFont::systemFont(15, UIFontWeight::Medium));
    btnEdit_->setTitleColor(Qt::white);
    btnEdit_->setContentEdgeInsets({0, 16, 0, 16});
    keepNaturalWidth(*btnEdit_);
    bottomBarRow_ = rowOf({lblEdit_, btnEdit_}, 8);
    bottomBar_->setBackgroundColor(resvanaNavyBlueColor());
    addFillingSubview(*bottomBar_, bottomBarRow_, {6, 12, 6, 8});
}

void RecentsView::addBottomBarButton(const std::shared_ptr<UIButton> &button)
{
    keepNaturalWidth(*button);
    // Index 0 puts the new button in front of the hint and the edit button, and also in front of a
    // button added earlier.
    bottomBarRow_->insertArrangedSubview(button, 0);
}

void RecentsView::setEmptyMessage(const QString &message)
{
    const bool hasRows = message.isEmpty();
    lblNoBooked_->setText(message);
    lblNoBooked_->setHidden(hasRows);
    btnEdit_->setEnabled(hasRows);
    btnEdit_->setAlpha(hasRows ? 1 : 0.4);
    // Alpha is used instead of hiding, because a stack view closes the gap of a hidden view and
    // the buttons would move.
    lblEdit_->setAlpha(hasRows ? 1 : 0);
    hotelsTable_->setSeparatorStyle(hasRows ? UITableViewCellSeparatorStyle::SingleLine
                                            : UITableViewCellSeparatorStyle::None);
}

void RecentsView::showEditing(bool isEditing)
{
    showsEditing_ = isEditing;
    lblEdit_->setText(translatedStringForTag(isEditing ? "tap_to_stop_editing"_tag : "tap_to_edit"_tag));
    btnEdit_->setTitle(translatedStringForTag(isEditing ? "stop_editing"_tag : "edit_list"_tag));
}

void RecentsView::setBottomBarHidden(bool isHidden)
{
    bottomBar_->setHidden(isHidden);
    setNeedsLayout();
}

void RecentsView::setOffline(bool isOffline, bool animated)
{
    isOffline_ = isOffline;
    // layoutSubviews() reads isOffline_, so the flag is set before the banner can run this
    // callback.
    noInternetView_->show(isOffline, animated, [this] {
        setNeedsLayout();
        layoutIfNeeded();
    });
}

void RecentsView::layoutSubviews()
{
    // At 320 x 480, online and with the bar, the table is 436 high, the bar starts at 436 and the
    // message is 256 wide. With the bar hidden, the table takes all 480.
    const double top = isOffline_ ? NoInternetView::usualHeight : 0;
    const double bottom = bottomBar_->isHidden() ? 0 : bottomBarHeight;
    const QRectF list = bounds().adjusted(0, top, 0, -bottom);
    hotelsTable_->setFrame(list);
    lblNoBooked_->setFrame(list.adjusted(messageMargin, 0, -messageMargin, 0));
    bottomBar_->setFrame({0, list.bottom(), list.width(), bottomBarHeight});
    UIView::layoutSubviews();
}
