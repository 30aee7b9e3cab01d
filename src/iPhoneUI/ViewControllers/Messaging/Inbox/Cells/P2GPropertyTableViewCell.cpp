/*
 * Builds the layout shared by the inbox and contact rows, a round picture beside a column of three
 * text lines, and loads the picture. Subclasses call setMessageThread and then fill the third line
 * themselves. The URL, reference and loading flag together describe the current picture request,
 * so they have to change together.
 */
#include "iPhoneUI/ViewControllers/Messaging/Inbox/Cells/P2GPropertyTableViewCell.h"

#include "Core/Messaging/Texts/MessageThreadTexts.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Messaging/P2GImagesViewModel.h"

static constexpr double imageSize = 50;

P2GPropertyTableViewCell::P2GPropertyTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : DarkeningTableViewCell(style, reuseIdentifier),
      labelTitle_(styledLabel(resvanaTitleLight(), resvanaBrightBlueColor())),
      labelLine2_(styledLabel(resvanaBody(), resvanaGrayColor01())),
      labelLine3_(styledLabel(resvanaBody(), resvanaGrayColor01())), row_(rowOf({}, 12, UIStackViewAlignment::Center)),
      secondLine_(rowOf({labelLine2_}, 6)), propertyImageView_(std::make_shared<UIImageView>())
{
    setClipsToBounds(true);
    // A radius of 50 / 2 = 25 makes the picture round, and the clipping below cuts the image to
    // that shape.
    propertyImageView_->layer()->setCornerRadius(imageSize / 2);
    propertyImageView_->setClipsToBounds(true);
    propertyImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    propertyImageView_->setIsAccessibilityElement(false);
    propertyImageView_->setBackgroundColor(resvanaGrayColor05());
    row_->addArrangedSubview(propertyImageView_);
    row_->addArrangedSubview(columnOf({labelTitle_, secondLine_, labelLine3_}, 2));
    addConstrainedSubviews(*contentView(), {row_});
    // With 12 points above and below the 50 point picture, a row is at least 74 points high;
    // taller texts make it grow.
    activate({
        propertyImageView_->width() == imageSize,
        propertyImageView_->height() == imageSize,
        row_->leading() == contentView()->leading() + 12,
        row_->trailing() == contentView()->trailing() - 12,
        row_->top() == contentView()->top() + 12,
        // Required constraints would conflict while a row has no height.
        (row_->bottom() == contentView()->bottom() - 12).withPriority(UILayoutPriorityRequired - 1),
    });
}

void P2GPropertyTableViewCell::setMessageThread(const P2GMessageThread &thread)
{
    labelTitle_->setText(thread.hotelName);
    labelLine2_->setText(localizedStayDatesString(thread));
    // Repeated updates with the same picture stop here, so refreshing a row neither blanks the
    // image nor starts a second load.
    if (thread.hotelIconURL == pictureURL_)
        return;
    // Has to run before the two fields below change, since it cancels with the old URL and
    // reference.
    stopLoadingPicture();
    // A reused cell would otherwise show the previous property's picture until the new one
    // arrives.
    propertyImageView_->setImage({});
    pictureURL_ = thread.hotelIconURL;
    pictureReference_ = thread.identifier;
    // Set before the request starts: if the callback ran at once, setting it afterwards would mark
    // a finished load as running.
    isLoadingPicture_ = true;
    const auto show = [this](const UIImage &image) {
        isLoadingPicture_ = false;
        propertyImageView_->setImage(image);
        if (image.isNull())
            pictureURL_.clear(); // try again when the row is next updated
    };
    P2GImagesViewModel::sharedModel().loadImageForURL(pictureURL_, pictureReference_, guarded(this, show));
}

void P2GPropertyTableViewCell::stopLoadingPicture()
{
    // Reads and resets the flag in one step, so a second call does nothing and a picture that has
    // finished loading keeps its URL.
    if (!std::exchange(isLoadingPicture_, false))
        return;
    P2GImagesViewModel::sharedModel().cancelImageRequestForURL(pictureURL_, pictureReference_);
    // Forgetting the URL lets the next setMessageThread load the same picture again instead of
    // returning early.
    pictureURL_.clear();
}
