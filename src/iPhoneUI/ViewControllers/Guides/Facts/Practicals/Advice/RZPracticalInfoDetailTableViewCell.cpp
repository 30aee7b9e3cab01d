/*
 * Draws a text on a card whose ends depend on the row's place in a group. Where rows meet, the
 * card's end is clipped away, so that neighbours look like one piece with a separator between
 * them.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZPracticalInfoDetailTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoCard.h"

RZPracticalInfoDetailTableViewCell::RZPracticalInfoDetailTableViewCell(const QString &text, RoundingStyle roundingStyle)
{
    const bool joinsPrevious = roundingStyle == RoundingStyle::Middle || roundingStyle == RoundingStyle::Last;
    const bool joinsNext = roundingStyle == RoundingStyle::First || roundingStyle == RoundingStyle::Middle;
    UIView &content = *contentView();

    // Where two rows join, the card continues outside the visible area, so that its corners and shadow aren't seen.
    constexpr double excess = 8;
    const auto visibleArea = std::make_shared<UIView>(), card = makePracticalInfoCard();
    visibleArea->setClipsToBounds(true);
    // At a free end the visible area reaches 8 points beyond the content, which leaves room for
    // the shadow. At a joined end it stops at the content's edge.
    addFillingSubview(content, visibleArea, {joinsPrevious ? 0 : -excess, 0, joinsNext ? 0 : -excess, 0});
    // These insets count from the visible area. For First, the top gives -8 + 8 = 0, so the card
    // starts at the content's edge, and the bottom gives 0 - 8 = -8, so it ends 8 points past the
    // edge, where it is clipped.
    addFillingSubview(
        *visibleArea, card,
        {joinsPrevious ? -excess : excess, practicalInfoMargin, joinsNext ? -excess : excess, practicalInfoMargin});

    constexpr double margin = practicalInfoMargin + practicalInfoPadding;
    const auto detailLabel = styledLabel(text, resvanaSubtitleLight(), resvanaNavyBlueColor(), 0);
    // The extra point at the bottom is added in every style, so the text's position doesn't depend
    // on the separator.
    addFillingSubview(content, detailLabel, {practicalInfoPadding, margin, practicalInfoPadding + 1, margin});
    if (!joinsNext)
        return;
    const auto separator = std::make_shared<RZSeparatorView>();
    addConstrainedSubviews(content, {separator});
    activate({separator->leading() == card->leading(), separator->trailing() == card->trailing(),
              separator->bottom() == content.bottom()});
}
