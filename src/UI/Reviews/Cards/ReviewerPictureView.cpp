/*
 * Stacks a label with an initial and an image view in the same circle and shows one of them at a
 * time. setImage() decides which one is visible, and setName() changes the initial without
 * affecting that choice.
 */
#include "UI/Reviews/Cards/ReviewerPictureView.h"

#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ReviewerPictureView::ReviewerPictureView()
    : UIView({0, 0, size, size}), initialLabel_(styledLabel(resvanaHeading1Bold(), Qt::white)),
      imageView_(std::make_shared<UIImageView>())
{
    initialLabel_->setBackgroundColor(resvanaGreenColor03());
    initialLabel_->setTextAlignment(TextAlignment::Center);
    initialLabel_->setIsAccessibilityElement(false);
    imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    imageView_->setClipsToBounds(true);
    imageView_->setHidden(true);
    for (const std::shared_ptr<UIView> &part :
         {std::shared_ptr<UIView>(initialLabel_), std::shared_ptr<UIView>(imageView_)}) {
        // Half of 36 is 18, which turns the square into a circle. The radius isn't updated on
        // resizing, so another size would no longer be round.
        part->layer()->setCornerRadius(size / 2);
        part->setFrame(bounds());
        part->setAutoresizingMask(FlexibleSize);
        addSubview(part);
    }
}

void ReviewerPictureView::setName(const QString &name)
{
    initialLabel_->setText(initialOfName(name));
}

void ReviewerPictureView::setImage(const UIImage &image)
{
    imageView_->setImage(image);
    // A null image brings the initial back, so a reused view doesn't keep the previous person's
    // picture.
    imageView_->setHidden(image.isNull());
    initialLabel_->setHidden(!image.isNull());
}
