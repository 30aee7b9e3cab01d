/*
 * Lays out the month header, the day grid and the item table, and keeps the header in step with
 * the shared logic. An arrow tap goes to the delegate, which moves the logic and then calls
 * slideDown() or slideUp() here; these move the grid and refresh title and arrows. The view itself
 * never changes the logic, so the logic has to be moved before any of the three month methods is
 * called.
 */
#include "iPadUI/MonthCalendar/KalView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/FrameArithmetic.h"
#include "iPadUI/MonthCalendar/KalLogic.h"

static constexpr double titleRowHeight = 44, weekdayRowHeight = 24;

// The grid is built from the member logic_, not from the parameter, which has been moved from by
// then. This relies on logic_ being declared before gridView_.
KalView::KalView(const QRectF &frame, const Weak<KalViewDelegate> &delegate, std::shared_ptr<const KalLogic> logic)
    : UIView(frame), delegate_(delegate), logic_(std::move(logic)), headerView_(std::make_shared<UIView>()),
      headerTitleLabel_(std::make_shared<UILabel>()), gridView_(std::make_shared<KalGridView>(logic_, delegate)),
      tableView_(std::make_shared<UITableView>())
{
    setBackgroundColor(Qt::white);
    headerView_->setBackgroundColor(resvanaGrayColor05());
    headerTitleLabel_->setFont(resvanaTitleSemibold());
    headerTitleLabel_->setTextColor(resvanaNavyBlueColor());
    headerTitleLabel_->setTextAlignment(TextAlignment::Center);
    headerTitleLabel_->setAccessibilityTraits(TraitHeader);
    previousMonthButton_ = addArrow(backChevron(), "previous_month", &KalViewDelegate::showPreviousMonth);
    headerView_->addSubview(headerTitleLabel_);
    nextMonthButton_ = addArrow(forwardChevron(), "next_month", &KalViewDelegate::showFollowingMonth);
    addWeekdayLabels();
    addSubview(headerView_);
    addSubview(gridView_);
    addSubview(tableView_);
    // Sets the title and the arrows' state for the month that the logic starts with.
    updateHeader();
}

std::shared_ptr<UIButton> KalView::addArrow(const QString &glyph, TranslationTagArgument name,
                                            void (KalViewDelegate::*action)())
{
    auto arrow = buttonWithCustomFont(resvanaFontWithSize(22), glyph, resvanaBrightBlueColor());
    arrow->setTitleColor(resvanaGrayColor03(), StateDisabled);
    setAccessibilityText(*arrow, name);
    // A tap during a slide is dropped, so that month changes can't overlap.
    arrow->onTap([this, action] {
        if (isSliding() || !delegate_)
            return;
        std::invoke(action, delegate_.get());
        // Read after the action, when the delegate has had the chance to move the month and
        // updateHeader() to set the new title.
        announceToAccessibility(headerTitleLabel_->text());
    });
    headerView_->addSubview(arrow);
    return arrow;
}

void KalView::addWeekdayLabels()
{
    const double columnWidth = KalTileView::size.width();
    for (int column = 0; column < 7; ++column) {
        // The row starts at 42, two points into the title row, and ends at 66, within the header's
        // height of 68.
        const QRectF frame(column * columnWidth, titleRowHeight - 2, columnWidth, weekdayRowHeight);
        const auto label = std::make_shared<UILabel>(inReadingDirection(frame));
        // The names come from the first seven days of the logic's range. They are set once, which
        // relies on that range starting on the same weekday in every month.
        label->setText(inDisplayFormat(logic_->fromDate().addDays(column), DisplayFormat::ccc));
        label->setFont(resvanaBodySmallMedium());
        label->setTextColor(resvanaGrayColor01());
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.7);
        // Each tile's own label already includes the weekday, so these would only repeat it.
        label->setIsAccessibilityElement(false);
        headerView_->addSubview(label);
    }
}

void KalView::layoutSubviews()
{
    const double width = bounds().width(), arrowWidth = KalTileView::size.width();
    headerView_->setFrame({0, 0, width, titleRowHeight + weekdayRowHeight});
    previousMonthButton_->setFrame(inReadingDirection({0, 0, arrowWidth, titleRowHeight}));
    // The title gets what the two arrows leave: 322 - 2 * 46 = 230 at the calendar's usual width.
    headerTitleLabel_->setFrame({arrowWidth, 0, width - 2 * arrowWidth, titleRowHeight});
    nextMonthButton_->setFrame(inReadingDirection({width - arrowWidth, 0, arrowWidth, titleRowHeight}));
    // Only the grid's top is set here; its height is read below to place the table, so this must
    // come first. The header's 68 plus 6 puts the grid at 74.
    setTop(*gridView_, ::bottom(*headerView_) + 6);
    const double tableTop = ::bottom(*gridView_);
    // A grid that reaches past the bottom leaves a table of zero height, not a negative one.
    tableView_->setFrame({0, tableTop, width, std::max(0.0, bounds().height() - tableTop)});
}

void KalView::jumpToSelectedMonth()
{
    gridView_->jumpToSelectedMonth();
    updateHeader();
}

void KalView::slideDown()
{
    gridView_->slideDown();
    updateHeader();
}

void KalView::slideUp()
{
    gridView_->slideUp();
    updateHeader();
}

void KalView::updateHeader()
{
    headerTitleLabel_->setText(logic_->selectedMonthNameAndYear());
    // An arrow is disabled where the logic allows no further month on that side.
    previousMonthButton_->setEnabled(logic_->canRetreat());
    nextMonthButton_->setEnabled(logic_->canAdvance());
    // The grid's height can differ between months, and the table's position depends on it.
    setNeedsLayout();
}
