/*
 * Shows a photo beside three groups of text lines: header, body and footer. The style only picks
 * the initial set of line flags; configureWithHotel() reads the flags and builds the labels anew
 * on each call. A change to lines therefore shows after the next call.
 */
#include "UI/DesignSystem/Cards/RUIPropertyCardView.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/RUILabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Images/URLImageView.h"

// Builds the sets on top of each other: always is part of offered, and offered is part of the
// search result set. List gives HotelRating, Score and Address, for example.
static unsigned linesOf(RUIPropertyCardStyle style)
{
    using Card = RUIPropertyCardView;
    constexpr unsigned always = Card::HotelRating | Card::Score;
    constexpr unsigned offered =
        always | Card::LatestResvana | Card::RoomsLeft | Card::NoCreditCardRequired | Card::Pricing;
    switch (style) {
    case RUIPropertyCardStyle::SearchResult: return offered | Card::MatchForYou | Card::Recommendation;
    case RUIPropertyCardStyle::RecentlyViewed: return offered;
    case RUIPropertyCardStyle::List: return always | Card::Address;
    case RUIPropertyCardStyle::Review: break;
    }
    // Reached by the Review style, whose case only breaks out of the switch.
    return always | Card::StayPeriod | Card::ReviewStatus;
}

RUIPropertyCardView::RUIPropertyCardView(RUIPropertyCardStyle style)
    : lines(linesOf(style)), photo_(std::make_shared<URLImageView>()), groups_(columnOf({}, 8))
{
    constexpr double margin = 10, photoWidth = 96;
    photo_->setFill(true);
    addConstrainedSubviews(*this, {photo_, groups_});
    // The photo spans the full height and is at least 96 high. The last constraint makes the card
    // hug the texts but yields to that minimum: groups 120 high give a card of 140, while groups
    // 50 high would need only 70, so the card stays at 96 with space left below them.
    activate({
        photo_->leading() == leading(),
        photo_->top() == top(),
        photo_->bottom() == bottom(),
        photo_->width() == photoWidth,
        photo_->height() >= photoWidth,
        groups_->leading() == photo_->trailing() + margin,
        groups_->trailing() == trailing() - margin,
        groups_->top() == top() + margin,
        groups_->bottom() <= bottom() - margin,
        (groups_->bottom() == bottom() - margin).withPriority(UILayoutPriorityDefaultLow),
    });
}

// Without a colour, an invalid QColor is passed on as the override.
static std::shared_ptr<RUILabel> makeLine(RUILabelStyle style, const AttributedString &text, const QColor &color = {})
{
    auto label = std::make_shared<RUILabel>(style);
    label->setOverrideTextColor(color);
    // Zero lifts the limit on lines, so long texts wrap and make the card taller.
    label->setNumberOfLines(0);
    label->setAttributedText(text);
    return label;
}

void RUIPropertyCardView::configureWithHotel(const Hotel &hotel)
{
    photo_->setPhoto(std::make_shared<URLImage>(mainPicture150URL(hotel).URL));
    photo_->loadImage();

    const auto header = columnOf({}, 0, UIStackViewAlignment::Leading);
    const auto body = columnOf({}, 0, UIStackViewAlignment::Leading);
    const auto footer = columnOf({}, 0, UIStackViewAlignment::Trailing);
    // The label is created before the flag is tested; one that is not wanted is simply dropped.
    const auto add = [this](UIStackView &group, Line line, const std::shared_ptr<UIView> &label) {
        if (lines & line)
            group.addArrangedSubview(label);
    };
    const auto small = [](const AttributedString &text, const QColor &color) {
        return makeLine(RUILabelStyleBodySmall, text, color);
    };
    // The name has no flag and appears in every style, so the header is never empty.
    header->addArrangedSubview(makeLine(RUILabelStyleBody, hotel.name));
    add(*header, HotelRating, makeLine(RUILabelStyleNone, attributedHotelRatingWithTextColor(hotel, {}, false)));
    add(*header, StayPeriod, small({"May 27 - May 28, 2016"}, resvanaGrayColor()));
    add(*body, Address, small(hotel.address, resvanaGrayColor()));
    add(*body, MatchForYou, small({"80% match for you"}, resvanaNavyBlueColor()));
    add(*body, Score, small({"Very good, 8.5"}, resvanaBrightBlueColor()));
    add(*body, LatestResvana, small({"Latest resvana: 5 minutes ago"}, resvanaNavyBlueColor()));
    add(*body, RoomsLeft, small({"Only 1 room left here"}, resvanaRedColor()));
    add(*body, NoCreditCardRequired, small({"No credit card required - pay if you stay"}, resvanaGreenColor()));
    add(*footer, Recommendation, small({"Recommended for 2 adults and 1 child"}, resvanaGrayColor()));
    add(*footer, Pricing,
        rowOf({small({"2 nights from"}, resvanaGreenColor()),
               makeLine(RUILabelStyleBodyEmphasis, {"€1,652"}, resvanaGreenColor())},
              4, UIStackViewAlignment::LastBaseline));
    add(*footer, ReviewStatus, makeLine(RUILabelStyleBody, {"Review Approved"}, resvanaGreenColor()));

    // Clears the groups of an earlier call, so a card can be configured again for another
    // property.
    removeArrangedSubviews(*groups_);
    // Empty groups are left out, so that they do not add a second spacing of 8. The Review style
    // without further flags fills all three; List has no footer.
    for (const auto &group : {header, body, footer}) {
        if (!group->arrangedSubviews().empty())
            groups_->addArrangedSubview(group);
    }
}
