/*
 * Draws one row of the request dashboard: an icon, a title and, under it, a coloured dot with the
 * state of the request. The constructor arranges the views once, and setItem fills them. Since
 * table cells are reused, setItem sets everything that depends on the item each time, or a row
 * would keep traces of the item it showed before. The static helpers map the item's type to an
 * icon and its status to a colour.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestListDashboardCell.h"

#include "Core/Localization/ResvanaI18N.h"
#include "Core/Messaging/Entities/GuestRequestType.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestDashboardItem.h"

static constexpr double indicatorWidth = 6, iconWidth = 28;

// A type without an entry, such as OtherRequestType, gives an empty string. The icon label then
// has no text but keeps its fixed width, so the titles stay aligned.
static QString iconOfRequestType(const QString &type)
{
    static const QHash<QString, QChar> icons{{ExtraBedRequestType, IconGlyph::extraBed},
                                             {ParkingPlaceRequestType, IconGlyph::parking},
                                             {BedPreferenceRequestType, IconGlyph::outlinedBed},
                                             {CheckinTimeRequestType, IconGlyph::arrival},
                                             {CheckoutTimeRequestType, IconGlyph::departure}};
    return icons.contains(type) ? QString(icons[type]) : QString();
}

// Only English capitalizes each word of a title.
static QString capitalizedString(QString text)
{
    const bool isEnglish = ResvanaI18N::currentLanguageCode().isEnglish();
    for (qsizetype i = 0; i < text.size(); ++i) {
        // The first letter is raised in every language. "check-in time" becomes "Check-in Time" in
        // English and "Check-in time" elsewhere; a hyphen isn't a space, so the letter after it
        // stays as it is.
        if (i == 0 || (isEnglish && text[i - 1].isSpace()))
            text[i] = text[i].toUpper();
    }
    return text;
}

static QColor colorOfStatus(P2GRequestDashboardItemStatus status, bool isEnabled)
{
    using enum P2GRequestDashboardItemStatus;
    switch (status) {
    case Neutral: return isEnabled ? resvanaBrightBlueColor() : resvanaBrightBlueColor02();
    case Pending: return isEnabled ? resvanaOrangeColor() : resvanaOrangeColor02();
    case Declined: return isEnabled ? resvanaRedColor() : resvanaRedColor02();
    case Approved: return isEnabled ? resvanaGreenColor() : resvanaGreenColor02();
    // This colour and the next have no paler variant, so a disabled item shows them at full
    // strength.
    case SubjectToAvailability: return colorWithHexColor(0xC765DB);
    case OpenAnswer: return colorWithHexColor(0x697D95);
    // Both end up with the grey below. Leaving out a default label lets the compiler warn when a
    // new status has no case.
    case Stopped:
    case MultipleRequests: break;
    }
    return resvanaGrayColor();
}

P2GRequestListDashboardCell::P2GRequestListDashboardCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : DarkeningTableViewCell(style, reuseIdentifier), iconLabel_(labelWithCustomFont(resvanaFontWithSize(22), {})),
      titleLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor01())),
      subtitleLabel_(styledLabel(resvanaBodySmall(), resvanaGrayColor(), 0)),
      indicatorView_(std::make_shared<UIView>()),
      stateLine_(rowOf({indicatorView_, subtitleLabel_}, 6, UIStackViewAlignment::Center))
{
    // Screen readers skip the icon in every variant.
    trackExposure("ios_accessibility_updates");
    setBackgroundColor(resvanaGrayColor04());
    // A radius of 3 on a view of 6 by 6 makes a circle.
    indicatorView_->layer()->setCornerRadius(indicatorWidth / 2);
    iconLabel_->setTextAlignment(TextAlignment::Center);
    const auto texts = columnOf({titleLabel_, stateLine_}, 2);
    addConstrainedSubviews(*contentView(), {iconLabel_, texts});
    // The texts are centred and stay at least 8 points below the top, which centring mirrors at
    // the bottom. A subtitle of several lines therefore makes the row grow beyond its minimum
    // height of 50.
    activate({
        indicatorView_->width() == indicatorWidth,
        indicatorView_->height() == indicatorWidth,
        iconLabel_->leading() == contentView()->leading() + 12,
        iconLabel_->width() == iconWidth,
        iconLabel_->centerY() == contentView()->centerY(),
        texts->leading() == iconLabel_->trailing() + 12,
        texts->trailing() == contentView()->trailing() - 8,
        texts->centerY() == contentView()->centerY(),
        texts->top() >= contentView()->top() + 8,
        contentView()->height() >= 50,
    });
}

void P2GRequestListDashboardCell::setItem(const P2GRequestDashboardItem &item)
{
    // An empty subtitle hides the whole line, so that no dot stands without text.
    const bool showsState = !item.subtitle.isEmpty() && item.status != P2GRequestDashboardItemStatus::Stopped;
    const QColor textColor = item.enabled ? resvanaGrayColor01() : resvanaGrayColor();
    const QColor stateColor = colorOfStatus(item.status, item.enabled);
    iconLabel_->setText(iconOfRequestType(item.type));
    iconLabel_->setTextColor(textColor);
    titleLabel_->setText(capitalizedString(item.title));
    titleLabel_->setTextColor(textColor);
    subtitleLabel_->setText(item.subtitle);
    subtitleLabel_->setTextColor(stateColor);
    indicatorView_->setBackgroundColor(stateColor);
    // A hidden view takes no space in a stack view, so the title is then centred alone.
    stateLine_->setHidden(!showsState);
    // The arrow marks the rows that react to a tap; the dashboard's view controller refuses to
    // select the others.
    setAccessoryType(item.enabled ? UITableViewCellAccessoryType::DisclosureIndicator
                                  : UITableViewCellAccessoryType::None);
}
