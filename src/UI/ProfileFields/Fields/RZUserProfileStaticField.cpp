/*
 * Sets up a row with a title, a subtitle and an image, and passes each new content straight to the
 * cell. Just the title is also stored, by the base class.
 */
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZUserProfileStaticField::RZUserProfileStaticField()
    : cell_(std::make_shared<RZUserProfileFieldCell>(UITableViewCellStyle::Subtitle))
{
    cell_->textLabel()->setFont(resvanaSubtitle());
    // Zero means no limit, so long titles and subtitles wrap instead of being cut off.
    cell_->textLabel()->setNumberOfLines(0);
    cell_->detailTextLabel()->setFont(resvanaBody());
    cell_->detailTextLabel()->setNumberOfLines(0);
}

void RZUserProfileStaticField::setTitle(const QString &title)
{
    RZUserProfileField::setTitle(title);
    cell_->textLabel()->setText(title);
}

void RZUserProfileStaticField::setSubtitle(const AttributedString &subtitle)
{
    cell_->detailTextLabel()->setAttributedText(subtitle);
}

void RZUserProfileStaticField::setImage(const UIImage &image)
{
    cell_->imageView()->setImage(image);
}
