/*
 * Shows and stores whether a tip carries the user's name. The constructor decides which rows
 * exist, and afterwards isAnonymous_ and picture_ are the only state that changes; each change is
 * followed by show(), which brings the existing rows up to date.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/TipAuthorView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Reviews/Cards/ReviewSpacing.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/UserPicture.h"

QString anonymousTipAuthor()
{
    return translatedStringForTag("ios_pb_rc_anonymous_reviewer_name_placeholder");
}

TipAuthorView::TipAuthorView(const QString &displayName)
    : displayName_(displayName), isAnonymous_(displayName.isEmpty())
{
    using namespace ReviewSpacing;
    const auto title =
        styledLabel("ios_pb_rc_reviewer_name_header"_tag, resvanaSubtitleMedium(), resvanaGrayColor(), 0);
    title->setAccessibilityTraits(TraitHeader);
    const auto heading = withMargins(title, {Device::isTablet() ? 40 : medium, medium, small, medium});
    const auto rows = columnOf({heading});
    // Three cases result: a name on a tablet gives both rows, a name on a phone only nameRow_, and
    // no name only anonymousRow_.
    if (!displayName.isEmpty()) {
        nameRow_ = makeRow(Device::isTablet() ? Row::Type::Selectable : Row::Type::Option);
        rows->addArrangedSubview(nameRow_);
        // A tablet row selects directly. The single phone row opens the choice instead, so
        // chooseName must be set before a tap.
        nameRow_->onTap([this] { Device::isTablet() ? setAnonymous(false) : chooseName(); });
    }
    if (displayName.isEmpty() || Device::isTablet()) {
        anonymousRow_ = makeRow(Row::Type::Selectable);
        rows->addArrangedSubview(anonymousRow_);
        anonymousRow_->onTap([this] { setAnonymous(true); });
    }
    addFillingSubview(*this, rows);
    avatar_.style = uploadedPictureStyle();
    // The image may come after the first show(), so the rows are updated again when it arrives.
    avatar_.fetchUserIcon([this](const UIImage &image) {
        picture_ = image;
        show();
    });
    show();
}

std::shared_ptr<TipAuthorView::Row> TipAuthorView::makeRow(Row::Type type) const
{
    return std::make_shared<Row>(type, IconGlyph::person, anonymousTipAuthor(), Row::IconPlace::Center);
}

void TipAuthorView::setAnonymous(bool isAnonymous)
{
    isAnonymous_ = isAnonymous;
    show();
}

void TipAuthorView::show()
{
    if (nameRow_) {
        // Beside an anonymous row, the name row keeps its name and picture. Alone on a phone it
        // shows the current choice: after setAnonymous(true) it has the anonymous text and no
        // picture, and it never appears selected.
        const bool showsName = anonymousRow_ || !isAnonymous_;
        nameRow_->setValue(showsName ? displayName_ : anonymousTipAuthor());
        nameRow_->setImage(showsName ? picture_ : UIImage());
        nameRow_->setSelected(anonymousRow_ && !isAnonymous_);
    }
    if (anonymousRow_) {
        anonymousRow_->setValue(anonymousTipAuthor());
        anonymousRow_->setSelected(isAnonymous_);
    }
}
