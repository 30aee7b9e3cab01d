/*
 * Stacks a title and a subtitle above the toolbar, on top of the controls inherited from the base
 * overlay.
 */
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullscreenPhotoInfoAuxiliaryView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZFullscreenPhotoInfoAuxiliaryView::RZFullscreenPhotoInfoAuxiliaryView(Weak<RZFullScreenAuxiliaryViewDelegate> delegate)
    : RZFullScreenAuxiliaryView(std::move(delegate)), titleLabel_(styledLabel(resvanaTitle(), Qt::white, 0)),
      subtitleLabel_(styledLabel(resvanaSubtitle(), resvanaGrayColor05(), 0))
{
    constexpr double margin = 16;
    const auto caption = columnOf({titleLabel_, subtitleLabel_});
    // The caption spans almost the whole width and would otherwise take touches meant for what
    // lies beneath it.
    caption->setUserInteractionEnabled(false);
    addConstrainedSubviews(*this, {caption});
    // There is no constraint for the top, so a longer caption grows upwards from the toolbar.
    activate({
        caption->leading() == leading() + margin,
        caption->trailing() == trailing() - margin,
        caption->bottom() == toolbar().top() - margin,
    });
}

void RZFullscreenPhotoInfoAuxiliaryView::setCaption(const QString &title, const QString &subtitle)
{
    titleLabel_->setText(title);
    subtitleLabel_->setText(subtitle);
}
