/*
 * Places two date views in a row of equal halves and lets the caller fill each with a date or with
 * free text, along with a font and a colour. Dates go through the date view's own setter, while
 * texts are written straight to its label. The two paths share that label, which is why showing a
 * date first clears the stored one.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarHeaderDatesView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"

// The label styles replace those set by the RZSimpleDateView constructor. They must be set again
// if its compact mode is changed, because that restores its own styles.
static std::shared_ptr<RZSimpleDateView> dateView(const QString &title)
{
    auto view = std::make_shared<RZSimpleDateView>();
    view->setTitle(title);
    view->titleLabel()->setFont(resvanaBodySmallLight());
    view->titleLabel()->setTextColor(resvanaGrayColor());
    view->dateLabel()->setFont(resvanaSubtitleLight());
    view->dateLabel()->setTextColor(resvanaGrayColor());
    view->layer()->setCornerRadius(3);
    view->setTopPadding(3);
    return view;
}

static void customize(UILabel &label, const UIFont &font, const QColor &color)
{
    label.setFont(font);
    label.setTextColor(color);
}

static void show(RZSimpleDateView &view, QDate date, const UIFont &font, const QColor &color)
{
    // setDate ignores a date equal to the stored one. If 10 May is stored and a text was written
    // over it, setting 10 May alone would leave the text. Clearing first makes the second call
    // count, and the clearing itself does not touch the label. An invalid date leaves the label's
    // text as it is.
    view.setDate({}); // a placeholder text may be shown instead
    view.setDate(date);
    customize(*view.dateLabel(), font, color);
}

RZCalendarHeaderDatesView::RZCalendarHeaderDatesView(const QRectF &frame)
    : UIView(frame), checkinDateView_(dateView(translatedStringForTag("check_in"))),
      checkoutDateView_(dateView(translatedStringForTag("check_out")))
{
    const auto row = rowOf({checkinDateView_, checkoutDateView_}, 8);
    row->setFrame(bounds());
    // Lets the row grow with the view, which matters when it was created with the default empty
    // frame.
    row->setAutoresizingMask(FlexibleSize);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    row->setLayoutMargins({8, 12, 8, 12});
    row->setLayoutMarginsRelativeArrangement(true);
    addSubview(row);
}

void RZCalendarHeaderDatesView::updateCheckinDate(QDate date, const UIFont &withFont, const QColor &withColor)
{
    show(*checkinDateView_, date, withFont, withColor);
}

void RZCalendarHeaderDatesView::updateCheckoutDate(QDate date, const UIFont &withFont, const QColor &withColor)
{
    show(*checkoutDateView_, date, withFont, withColor);
}

void RZCalendarHeaderDatesView::updateCheckinDateText(const QString &text, const UIFont &withFont,
                                                      const QColor &withColor)
{
    // Bypasses setDate, so the date view keeps its previous date.
    checkinDateView_->dateLabel()->setText(text);
    customize(*checkinDateView_->dateLabel(), withFont, withColor);
}

void RZCalendarHeaderDatesView::updateCheckoutDateText(const QString &text, const UIFont &withFont,
                                                       const QColor &withColor)
{
    checkoutDateView_->dateLabel()->setText(text);
    customize(*checkoutDateView_->dateLabel(), withFont, withColor);
}
