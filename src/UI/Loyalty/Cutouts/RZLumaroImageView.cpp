/*
 * Makes a photo look square with a folded corner by stacking three layers: the photo, a plate in
 * the background's colour with a square cut out of it, and the flap. The cut and the flap are
 * glyphs of one font, so they fit together as long as both labels share font, frame and alignment.
 * Layout derives the font's size from the view's height.
 */
#include "UI/Loyalty/Cutouts/RZLumaroImageView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/Cutouts/RZTransparentTextView.h"

static const QString cutSquare = QStringLiteral("luicon-square-round-cut");

RZLumaroImageView::RZLumaroImageView()
    : imageView_(std::make_shared<UIImageView>()), transparentLumaroSquare_(std::make_shared<RZTransparentTextView>()),
      foldLabel_(labelWithCustomFont(lumaroFontWithSize(16), "luicon-square-round-flap", resvanaBrightBlueColor()))
{
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    imageView_->setClipsToBounds(true);
    transparentLumaroSquare_->label()->setFont(foldLabel_->font());
    transparentLumaroSquare_->label()->setText(cutSquare);
    foldLabel_->setTextAlignment(TextAlignment::Center);
    addSubview(imageView_);
    addSubview(transparentLumaroSquare_);
    addSubview(foldLabel_);
    // Goes through the override below, so the plate gets the colour too.
    setBackgroundColor(Qt::white);
}

void RZLumaroImageView::setBackgroundColor(const QColor &color)
{
    UIView::setBackgroundColor(color);
    transparentLumaroSquare_->setBackgroundColor(color);
}

bool RZLumaroImageView::isFoldLabelHidden() const
{
    return foldLabel_->isHidden();
}

void RZLumaroImageView::setFoldLabelHidden(bool hidden)
{
    if (hidden == isFoldLabelHidden())
        return;
    foldLabel_->setHidden(hidden);
    // Without the flap the cut-out is a different glyph, as the corner is no longer covered.
    transparentLumaroSquare_->label()->setText(hidden ? "luicon-frube-rounded-square" : cutSquare);
    // The plate's label isn't in the view tree, so a new text shows only once the plate is told to
    // cut again.
    transparentLumaroSquare_->setNeedsLayout();
}

void RZLumaroImageView::layoutSubviews()
{
    const double height = bounds().height();
    // Skips changes of up to one physical pixel, which spares new fonts and masks. At scale 2, a
    // font of 16 stays for a height of 16.4 and is replaced for 17. A height of 0 never becomes a
    // font size.
    if (height > 0 && std::abs(height - foldLabel_->font().pointSize()) > 1 / UIScreen::main().scale()) {
        // Has to come before the line height is read below, which depends on the new font.
        for (const auto &label : {foldLabel_, transparentLumaroSquare_->label()})
            label->setFont(lumaroFontWithSize(height));
        transparentLumaroSquare_->setNeedsLayout();
    }
    imageView_->setFrame(bounds());
    // The font's leading comes below the glyphs, which are as tall as this view.
    const QRectF line(0, 0, bounds().width(), foldLabel_->font().lineHeight());
    transparentLumaroSquare_->setFrame(line);
    foldLabel_->setFrame(line);
}
