/*
 * Builds the part that both profile headers share: a white root view with a centred column of
 * avatar, title and subtitle, followed by the views the caller passes in. The returned struct
 * hands back the parts a header still has to fill.
 */
#include "iPhoneUI/ViewControllers/Profile/Headers/HeaderLayout.h"

#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

HeaderLayout makeHeaderLayout(std::vector<std::shared_ptr<UIView>> below)
{
    constexpr double avatarSide = 88, widest = 480;
    const HeaderLayout header{
        .root = std::make_shared<UIView>(),
        .avatar = std::make_shared<RZAvatarView>(),
        .title = styledLabel(resvanaHeading2Medium(), resvanaGrayColor01(), 0),
        .subtitle = styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0),
    };
    header.title->setTextAlignment(TextAlignment::Center);
    header.title->setAccessibilityTraits(TraitHeader);
    header.subtitle->setTextAlignment(TextAlignment::Center);

    // Both insertions go to the front, so the later one, the avatar, ends up above the texts and
    // the caller's views stay below them.
    below.insert(below.begin(), columnOf({header.title, header.subtitle}, 4));
    below.insert(below.begin(), columnOf({header.avatar}, 0, UIStackViewAlignment::Center));
    const auto column = columnOf(std::move(below), 12);
    header.root->setBackgroundColor(Qt::white);
    addConstrainedSubviews(*header.root, {column});
    // The width limit is required and the margin rule is one step weaker, so they can't conflict.
    // A root 390 wide gives a column of 350; one 1024 wide gives 480 instead of 984.
    activate({
        header.avatar->width() == avatarSide,
        header.avatar->height() == avatarSide,
        column->top() == header.root->top() + 24,
        column->bottom() == header.root->bottom() - 20,
        column->centerX() == header.root->centerX(),
        column->width() <= widest,
        (column->width() == header.root->width() - 40).withPriority(UILayoutPriorityRequired - 1),
    });
    return header;
}
