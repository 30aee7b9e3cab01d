/*
 * Shows check-in and check-out as two tiles with a thin line between them. The constructor fixes
 * the sizes and titles, and the setters fill in day, month and weekday later, so both have to be
 * called before the view is complete.
 */
#include "UI/Confirmation/Sections/Info/CheckinOutDatesView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DateViews/NotSoBigDateView.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

static std::shared_ptr<BigDateView> stayDateTile(CheckinOutDatesView::DatesSize size, TranslationTag title)
{
    // Both branches give a BigDateView, so the rest of the class needn't know which size was
    // chosen.
    auto tile = size == CheckinOutDatesView::DatesSize::Big ? std::make_shared<BigDateView>(QRectF(0, 0, 110, 78))
                                                            : std::make_shared<NotSoBigDateView>();
    tile->titleLabel()->setText(translatedStringForTag(title).toUpper());
    // The tile's initial frame is turned into constraints, 110 by 78 for the big one, so that the
    // stack view keeps that size.
    activate({tile->width() == tile->frame().width(), tile->height() == tile->frame().height()});
    return tile;
}

static void showStayDate(BigDateView &tile, QDate day, const QString &time)
{
    const QString weekday = inDisplayFormat(day, DisplayFormat::ccc, dateStyleShortWeekday);
    tile.dayLabel()->setText(inDisplayFormat(day, DisplayFormat::dd, dateStyleDayOfMonth));
    tile.monthLabel()->setText(inDisplayFormat(day, DisplayFormat::LLLL, dateStyleMonthName).toUpper());
    // Trimming removes the space left by an empty time: "Mon" and "15:00" give "MON 15:00", "Mon"
    // alone gives "MON".
    tile.weekDayLabel()->setText((weekday + ' ' + time).trimmed().toUpper());
}

CheckinOutDatesView::CheckinOutDatesView(DatesSize size)
    : checkinDateView_(stayDateTile(size, "check_in"_tag)), checkoutDateView_(stayDateTile(size, "check_out"_tag))
{
    const auto separator = std::make_shared<RZSeparatorView>(RZSeparatorOrientation::Vertical);
    activate({separator->width() == 1});
    setSpacing(5);
    addArrangedSubview(checkinDateView_);
    addArrangedSubview(separator);
    addArrangedSubview(checkoutDateView_);
}

void CheckinOutDatesView::setCheckinDate(QDate day, const QString &time)
{
    showStayDate(*checkinDateView_, day, time);
}

void CheckinOutDatesView::setCheckoutDate(QDate day, const QString &time)
{
    showStayDate(*checkoutDateView_, day, time);
}
