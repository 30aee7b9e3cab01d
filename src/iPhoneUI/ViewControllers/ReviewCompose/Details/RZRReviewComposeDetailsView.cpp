/*
 * Lays out the name and trip details of a review as a single column: a heading with the name row,
 * then a heading with the purpose and traveller type rows. The rows are created before the
 * constructor's body, which places and aligns them. The view type affects only the name row, while
 * the icon place applies to all three.
 */
#include "iPhoneUI/ViewControllers/ReviewCompose/Details/RZRReviewComposeDetailsView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"

using Row = RZRReviewComposeDetailsCellView;

// A typed name gets a text field with the anonymous placeholder. The other type gets an option
// row, like the two trip rows, with a placeholder of its own.
static std::shared_ptr<Row> makeNameRow(RZRReviewComposeViewType type, Row::IconPlace iconPlace)
{
    if (type == RZRReviewComposeViewType::NameIsTyped)
        return std::make_shared<Row>(Row::Type::TextField, IconGlyph::person,
                                     translatedStringForTag("ios_pb_rc_anonymous_reviewer_name_placeholder"),
                                     iconPlace);
    return std::make_shared<Row>(Row::Type::Option, IconGlyph::person,
                                 translatedStringForTag("ios_pb_rc_reviewer_name_placeholder"), iconPlace);
}

static std::shared_ptr<UIView> makeHeading(const QString &text)
{
    using namespace ReviewSpacing;
    const auto label = styledLabel(text, resvanaSubtitleMedium(), resvanaGrayColor(), 0);
    // Lets VoiceOver users jump from one heading to the next.
    label->setAccessibilityTraits(TraitHeader);
    return withMargins(label, {medium, medium, small, medium});
}

RZRReviewComposeDetailsView::RZRReviewComposeDetailsView(RZRReviewComposeViewType type, Row::IconPlace iconPlace)
    : nameRow_(makeNameRow(type, iconPlace)),
      purposeRow_(std::make_shared<Row>(Row::Type::Option, IconGlyph::briefcase,
                                        translatedStringForTag("ios_pb_rc_travel_purpose_header"), iconPlace)),
      travellerTypeRow_(std::make_shared<Row>(Row::Type::Option, IconGlyph::people,
                                              translatedStringForTag("ios_pb_rc_travel_group_who"), iconPlace))
{
    setBackgroundColor(Qt::white);
    addFillingSubview(*this,
                      columnOf({makeHeading(translatedStringForTag("ios_pb_rc_reviewer_name_header")), nameRow_,
                                makeHeading(translatedStringForTag("ios_pb_rc_tell_us_about_your_trip")), purposeRow_,
                                travellerTypeRow_}));
    // Constraints need a common ancestor, so the rows must already be in the column when these are
    // activated. Both trip rows follow the name row, which keeps the leading edges of the guide
    // views in line whether the name is typed or chosen.
    activate({purposeRow_->guideView().leading() == nameRow_->guideView().leading(),
              travellerTypeRow_->guideView().leading() == nameRow_->guideView().leading()});
}
