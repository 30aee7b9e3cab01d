/*
 * Shows a stay as a card, with the photo on top, the dates below it and the name and nights beside
 * them. setResvana and setShowNewMessage change the content and ask for a new layout. arrange then
 * works out the frames from the width it gets and returns the size the card needs. It places the
 * dates before the texts, because the trailing edge of the dates decides where the texts start,
 * and the highlight overlay last, because that covers the final size.
 */
#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Trips/Trips.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Trips/CardShadow.h"
#include "UI/Trips/Cards/UpcomingResvanaCardChevronView.h"
#include "UI/Trips/StayPhoto.h"

static constexpr double cardMargin = 15, cardGap = 10;
static constexpr QSizeF chevronSize(10, 30);

static AttributedString dayAboveMonth(QDate day)
{
    // An invalid day leaves the label empty. A valid one gives two lines, such as "05" above
    // "MAR", which is why the date labels allow two lines.
    if (!day.isValid())
        return {};
    const QString number = inDisplayFormat(day, DisplayFormat::dd, dateStyleDayOfMonth);
    const QString month = inDisplayFormat(day, DisplayFormat::LLL, dateStyleShortMonth).toUpper();
    AttributedString text(number + '\n', {.font = resvanaHeading1Light()});
    text.append({month, {.font = resvanaBodyLight()}});
    return text;
}

static std::shared_ptr<UILabel> makeNewMessageLabel()
{
    const auto label = badgeLabel(resvanaOnlineButton(), resvanaGreenColor(), {2, 6, 2, 6}, 4);
    // The badge stays hidden, and has no text, until setShowNewMessage is called.
    label->setHidden(true);
    return label;
}

RZUpcomingResvanaCardView::RZUpcomingResvanaCardView()
    : imageView_(std::make_shared<URLImageView>()),
      nameLabel_(styledLabel(resvanaTitleLight(), resvanaBrightBlueColor(), 0)),
      nightsAndLocationLabel_(styledLabel(resvanaBodyLight(), resvanaGrayColor(), 0)),
      checkinDateLabel_(styledLabel(resvanaBodyLight(), resvanaGrayColor(), 2)),
      checkoutDateLabel_(styledLabel(resvanaBodyLight(), resvanaGrayColor(), 2)),
      unreadMessageLabel_(makeNewMessageLabel()), chevronView_(std::make_shared<UpcomingResvanaCardChevronView>()),
      highlightedOverlayView_(std::make_shared<UIView>())
{
    setBackgroundColor(Qt::white);
    castCardShadow(*this);
    imageView_->setFill(true);
    imageView_->setCornerRadius(0);
    // The photo is left out of accessibility and takes no touches itself.
    imageView_->setAccessibilityElementsHidden(true);
    imageView_->setUserInteractionEnabled(false);
    checkinDateLabel_->setTextAlignment(TextAlignment::Center);
    checkoutDateLabel_->setTextAlignment(TextAlignment::Center);
    highlightedOverlayView_->setBackgroundColor(QColor(0, 0, 0, 25));
    highlightedOverlayView_->setAlpha(0);
    // Later views lie on top: the badge has to follow the photo it sits on, and the overlay comes
    // last so that it darkens the whole card.
    addSubviews({imageView_, nameLabel_, nightsAndLocationLabel_, checkinDateLabel_, chevronView_, checkoutDateLabel_,
                 unreadMessageLabel_, highlightedOverlayView_});
}

void RZUpcomingResvanaCardView::setResvana(const RZCompletedResvana &resvana)
{
    const QString city = cityNameOfStay(resvana);
    // The line needs both dates for the number of nights and a city for the wording. If one is
    // missing, the whole line stays empty.
    const bool hasNights = resvana.checkin.isValid() && resvana.checkout.isValid() && !city.isEmpty();
    nameLabel_->setText(orEmpty(resvana.hotel).localizedName());
    nightsAndLocationLabel_->setText(hasNights ? localizedIosResvanasNightsInCity(resvana.numberOfNights(), city)
                                               : QString());
    checkinDateLabel_->setAttributedText(dayAboveMonth(resvana.checkin));
    checkoutDateLabel_->setAttributedText(dayAboveMonth(resvana.checkout));
    showStayPhoto(*imageView_, destinationPhotoOfStay(resvana));
    setNeedsLayout();
}

void RZUpcomingResvanaCardView::setShowNewMessage(bool shows)
{
    showTranslation(*unreadMessageLabel_, "ios_pb_concierge_notification_title");
    unreadMessageLabel_->setHidden(!shows);
    setNeedsLayout();
}

void RZUpcomingResvanaCardView::setHighlighted(bool highlighted)
{
    // The block captures highlighted by reference, so it must run before this method returns.
    UIView::animate(0.3, [&] { highlightedOverlayView_->setAlpha(highlighted ? 1 : 0); });
}

QSizeF RZUpcomingResvanaCardView::arrange(const FrameLayout &layout) const
{
    const QRectF photo(0, 0, layout.width(), 140);
    layout.place(*imageView_, photo);
    const QSizeF badge = FrameLayout::fittingSize(*unreadMessageLabel_, layout.width() - 2 * cardGap);
    const QPointF badgeCorner = photo.bottomRight() - QPointF(cardGap, cardGap);
    // Placed by its bottom right corner, one gap inside the photo. On a card 320 wide that corner
    // is at (310, 130), so a badge of 80 by 20 starts at (230, 110).
    layout.place(*unreadMessageLabel_, {badgeCorner - QPointF(badge.width(), badge.height()), badge});

    const double top = photo.bottom() + cardGap;
    const double datesHeight = FrameLayout::fittingSize(*checkinDateLabel_).height();
    // The dates are centred on the middle of the check-in label's height, which puts the top of
    // that label level with the top of the name.
    const double textStart = arrangeDates(layout, top + datesHeight / 2) + 2 * cardGap;
    // stack returns the y at which the next view may start, so the calls have to run from top to
    // bottom.
    double y = layout.stack(*nameLabel_, top, 4, textStart, cardMargin);
    y = layout.stack(*nightsAndLocationLabel_, y, 4, textStart, cardMargin);

    // The taller of the dates and the texts sets the height. With top at 150, dates 50 high and
    // texts down to 180, it is max(180, 200) + 15 = 215.
    const QSizeF size(layout.width(), std::max(y, top + datesHeight) + cardMargin);
    layout.place(*highlightedOverlayView_, {{}, size});
    return size;
}

// Returns the trailing edge of the dates.
double RZUpcomingResvanaCardView::arrangeDates(const FrameLayout &layout, double centerY) const
{
    // Each piece starts one gap after the right edge of the one before. With date labels 30 wide,
    // check-in spans 15 to 45, the chevron 55 to 65 and check-out 75 to 105, so arrange starts the
    // texts at 125.
    const double chevronX = layout.placeCentered(*checkinDateLabel_, cardMargin, centerY).right() + cardGap;
    // Rounding keeps the chevron on a whole coordinate: a centre of 175.5 gives 160.5, which
    // becomes 161.
    const QRectF chevron({chevronX, std::round(centerY - chevronSize.height() / 2)}, chevronSize);
    layout.place(*chevronView_, chevron);
    return layout.placeCentered(*checkoutDateLabel_, chevron.right() + cardGap, centerY).right();
}
