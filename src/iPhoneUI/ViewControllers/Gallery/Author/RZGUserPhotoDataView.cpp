/*
 * Lays out a round avatar with a flag at its corner beside the name and an info line. The avatar
 * area has two states, switched by setAvatarImage: a picture, or a bordered circle with the
 * initial of the name. The name and the image can arrive in either order, because the initial is
 * kept up to date even while it is hidden.
 */
#include "iPhoneUI/ViewControllers/Gallery/Author/RZGUserPhotoDataView.h"

#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double authorAvatarSize = 36;

RZGUserPhotoDataView::RZGUserPhotoDataView()
    : nameLabel_(styledLabel(resvanaSubtitle(), Qt::white, 0)), infoLabel_(styledLabel(resvanaBody(), Qt::white, 0)),
      avatarPlaceholderLabel_(styledLabel(resvanaHeading1Bold(), Qt::white, 0))
{
    // The initial only repeats the name shown beside it, so assistive technologies skip it.
    avatarPlaceholderLabel_->setIsAccessibilityElement(false);
    avatarImageView_->setBackgroundColor(resvanaGreenColor03());
    avatarImageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
    avatarImageView_->setClipsToBounds(true);
    // Half of the side, 18 of 36 points, turns the square into a circle.
    avatarImageView_->layer()->setCornerRadius(authorAvatarSize / 2);
    avatarImageView_->layer()->setBorderColor(Qt::white);
    flagImageView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    // Puts the border and the initial into the state that belongs to a missing picture.
    setAvatarImage({});
    layOut();
}

void RZGUserPhotoDataView::layOut()
{
    const auto row = rowOf({avatarImageView_, columnOf({nameLabel_, infoLabel_})}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*this, row, {.left = 20, .right = 16});
    // Added after the row so that both draw over the avatar. The flag is a sibling of the avatar,
    // not its child, because it sticks out by 2 points and the avatar clips its content.
    addConstrainedSubviews(*this, {avatarPlaceholderLabel_, flagImageView_});
    activate({
        avatarImageView_->width() == authorAvatarSize,
        avatarImageView_->height() == authorAvatarSize,
        avatarPlaceholderLabel_->centerX() == avatarImageView_->centerX(),
        avatarPlaceholderLabel_->centerY() == avatarImageView_->centerY(),
        flagImageView_->trailing() == avatarImageView_->trailing() + 2,
        flagImageView_->bottom() == avatarImageView_->bottom() + 2,
        flagImageView_->width() == 16,
        flagImageView_->height() == 12,
    });
}

void RZGUserPhotoDataView::setReviewerName(const QString &name)
{
    showOrHide(*nameLabel_, name);
    avatarPlaceholderLabel_->setText(initialOfName(name));
}

void RZGUserPhotoDataView::setReviewInfo(const QString &info)
{
    showOrHide(*infoLabel_, info);
}

void RZGUserPhotoDataView::setAvatarImage(const UIImage &image)
{
    avatarImageView_->setImage(image);
    avatarImageView_->layer()->setBorderWidth(image.isNull() ? 1 : 0);
    avatarPlaceholderLabel_->setHidden(!image.isNull());
}
