#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"

#include "Platform/Containers/UIBarButtonItem.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/DesignSystem/Buttons/RZFavoritesButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"

AttributedString RZFavoritesIcon::favoriteIconForStatus(bool isLoved, const QColor &color, double fontSize)
{
    return AttributedString(isLoved ? "ricon-heart" : "ricon-olheart", {.font = resvanaFontWithSize(fontSize), .color = color});
}

static UIImage heartImage(bool isLoved)
{
    return HEART;
}

const UIImage &RZFavoritesIcon::imageForStatus(bool isLoved)
{
    return singleton([] { return std::array{heartImage(false), heartImage(true)}; })[isLoved];
}

std::shared_ptr<UIBarButtonItem> RZFavoritesIcon::barButtonItemForStatus(bool isLoved, std::function<void()> action)
{
    const auto button = std::make_shared<RZFavoritesButton>();
    button->setSelected(isLoved);
    button->sizeToFit();
    button->onTap(std::move(action));
    return std::make_shared<UIBarButtonItem>(button);
}
