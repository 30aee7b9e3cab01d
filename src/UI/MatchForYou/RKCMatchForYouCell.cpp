/*
 * Shows the match score with the user's picture, and below them a block of preference tags that
 * can be collapsed. The constructor builds the views once from the hotel and the user; after that
 * only the expanded state changes. Height and layout share the same helpers, which measure the
 * tags for a given width, so the height that the table gets agrees with the frames set later.
 * After toggleSize, the table must ask for the height again.
 */
#include "UI/MatchForYou/RKCMatchForYouCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TagListView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/RZProfileFaceWithMatchView.h"
#include "UI/MatchForYou/MatchForYou.h"
#include "UI/ViewUtilities/FrameArithmetic.h"

namespace {

constexpr double margin = 15, faceSize = 44, tagsTop = 62, collapsedTagsHeight = 56, showAllHeight = 17;

std::shared_ptr<UILabel> matchLabel(const QString &text, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(text, font, color);
    label->setMinimumScaleFactor(0.7);
    return label;
}

// Builds a bordered tag; a met preference gets the darker text colour and a check mark.
std::shared_ptr<UIView> tagFor(const PreferenceMatch &match)
{
    const QColor color = match.isMet ? resvanaNavyBlueColor() : resvanaNavyBlueColor03();
    AttributedString text(match.name, {UIFont::systemFont(13), color});
    if (match.isMet)
        text.append({" ricon-check-alt", {.font = resvanaFontWithSize(13), .color = color, .baselineOffset = -2}});
    auto tag = std::make_shared<RZInsetLabel>();
    tag->setTextInsets({3.5, 10, 3.5, 10});
    tag->setAttributedText(text);
    // The accessibility label is the plain name, without the text that stands for the check mark.
    tag->setAccessibilityLabel(match.name);
    tag->layer()->setBorderWidth(0.5);
    tag->layer()->setBorderColor(resvanaNavyBlueColor04());
    tag->layer()->setCornerRadius(5);
    return tag;
}

} // namespace

RKCMatchForYouCell::RKCMatchForYouCell(const Hotel &hotel, const RZUserProfile &user)
    : viewPercentage_(std::make_shared<RZProfileFaceWithMatchView>()),
      labelMatchPercentage_(
          matchLabel(matchForYouCellScoreText(hotel), resvanaSubtitleMedium(), resvanaNavyBlueColor())),
      labelExplanation_(
          matchLabel(translatedStringForTag("ios_based_on_your_preferences"), resvanaBody(), resvanaNavyBlueColor03())),
      labelShowAll_(
          matchLabel(translatedStringForTag("ios_pb_conf_show_more"), resvanaBody(), resvanaBrightBlueColor())),
      tagViewFacilities_(std::make_shared<TagListView>(7))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // When collapsed, the tag view is shorter than its content. Without clipping, the remaining
    // tags would be drawn over the label below.
    tagViewFacilities_->setClipsToBounds(true);
    for (const PreferenceMatch &match : preferenceMatches(hotel, user))
        tagViewFacilities_->addSubview(tagFor(match));
    for (const std::shared_ptr<UIView> &view : std::initializer_list<std::shared_ptr<UIView>>{
             viewPercentage_, labelMatchPercentage_, labelExplanation_, tagViewFacilities_, labelShowAll_})
        contentView()->addSubview(view);
    viewPercentage_->setAvatarURL(user.avatarImageUrl.isEmpty() ? QString() : user.avatarImageUrl.toString());
    viewPercentage_->setMatchedScore(int(hotel.preferedMatchScore), true);
}

// Measures all the tags, whatever the expanded state. A width of 320 leaves 290 between the
// margins; the lower bound of 1 keeps the width positive when the cell is narrower than its
// margins, for instance before it has a size.
double RKCMatchForYouCell::naturalTagsHeight(double width) const
{
    return tagViewFacilities_->sizeThatFits({std::max(width - 2 * margin, 1.0), 0}).height();
}

// Compares the natural height and not the visible one, so the label for collapsing stays available
// while the cell is expanded.
bool RKCMatchForYouCell::overflows(double width) const
{
    return naturalTagsHeight(width) > collapsedTagsHeight;
}

double RKCMatchForYouCell::visibleTagsHeight(double width) const
{
    return expanded_ ? naturalTagsHeight(width) : std::min(naturalTagsHeight(width), collapsedTagsHeight);
}

// With tags 90 high, the collapsed cell takes 62 + 56 + 17 + 11 = 146 and the expanded one 62 + 90
// + 17 + 11 = 180. Tags 40 high need no label: 62 + 40 + 11 = 113. The final 11 covers the gap of
// 4 above the label and 7 below it, so keep it in step with layoutSubviews.
double RKCMatchForYouCell::heightForWidth(double width) const
{
    return tagsTop + visibleTagsHeight(width) + (overflows(width) ? showAllHeight : 0) + 11;
}

void RKCMatchForYouCell::toggleSize()
{
    if (!overflows(bounds().width()))
        return;
    expanded_ = !expanded_;
    labelShowAll_->setText(
        translatedStringForTag(expanded_ ? "ios_pb_conf_show_less"_tag : "ios_pb_conf_show_more"_tag));
    setNeedsLayout();
}

void RKCMatchForYouCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    // The texts start 54 to the right of the picture's left edge, which is its width of 44 and a
    // gap of 10.
    const double width = bounds().width(), innerWidth = width - 2 * margin, textInset = faceSize + 10;
    const auto place = [](UIView &view, const QRectF &frame) {
        view.setFrame(frame);
        setLeading(view, frame.left());
    };
    place(*viewPercentage_, {margin, 10, faceSize, faceSize});
    place(*labelMatchPercentage_, {margin + textInset, 12, innerWidth - textInset, 21});
    place(*labelExplanation_, {margin + textInset, 33, innerWidth - textInset, 18});
    tagViewFacilities_->setFrame({margin, tagsTop, innerWidth, visibleTagsHeight(width)});
    labelShowAll_->setFrame({margin, ::bottom(*tagViewFacilities_) + 4, innerWidth, showAllHeight});
    // This is the condition under which heightForWidth reserves room for the label; the two must
    // stay the same.
    labelShowAll_->setHidden(!overflows(width));
}
