/*
 * Builds the card that shows the number and PIN in a header, above the main view and, for some
 * reservations, a footer. The constructor creates all of it once from the reservation; after that
 * only the compact flag travels down, from the base class to both parts. The PIN label is also
 * kept as a member, so that it can be reached through pinLabel() after construction.
 */
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionFooterView.h"
#include "UI/Confirmation/Sections/Info/ResvanaConfirmationResvanaInfoSectionMainView.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Labels/CopyLabel.h"

static std::shared_ptr<UILabel> copyableReference(const QString &text, const QString &analyticsLabel)
{
    auto label = std::make_shared<CopyLabel>(QRectF(), true, analyticsLabel);
    label->setText(text);
    return label;
}

ResvanaConfirmationResvanaInfoSectionView::ResvanaConfirmationResvanaInfoSectionView(
    const RZCompletedResvana &resvana, const Weak<ResvanaConfirmationActionDelegate> &delegate)
    : ResvanaConfirmationSectionView(translatedStringForTag("your_resvana_caps")),
      mainView_(std::make_shared<ResvanaConfirmationResvanaInfoSectionMainView>(resvana, delegate)),
      pinLabel_(copyableReference(resvana.resvana_pincode, "Resvana Pincode"))
{
    const auto number =
        sectionReference(translatedStringForTag("booknumber"), copyableReference(resvana.resvana_id, "Resvana Number"));
    activate({number->width() == 170});
    const auto header = rowOf({number, sectionReference(translatedStringForTag("pincode"), pinLabel_)}, 1);
    std::vector<std::shared_ptr<UIView>> parts{mainView_};
    // When the footer doesn't apply, footerView_ stays null, which is why setCompact tests it.
    if (ResvanaConfirmationResvanaInfoSectionFooterView::isShownFor(resvana)) {
        footerView_ = std::make_shared<ResvanaConfirmationResvanaInfoSectionFooterView>(resvana, delegate);
        parts.push_back(footerView_);
    }
    // The header stays outside the separated column, so the gray separators concern only the main
    // view and the footer.
    addFillingSubview(*contentView(), columnOf({header, separatedColumn(parts, resvanaGrayColor02())}));
}

// Called only when the width crosses the limit, not at construction, so both parts have to start
// in their full layout.
void ResvanaConfirmationResvanaInfoSectionView::setCompact(bool isCompact)
{
    mainView_->setCompact(isCompact);
    if (footerView_)
        footerView_->setCompact(isCompact);
}
