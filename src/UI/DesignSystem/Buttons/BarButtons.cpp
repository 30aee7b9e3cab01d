/*
 * Creates bar button items with an empty title and leaves the text to showTranslation(), which
 * gets the tag; the cancel and done variants only fix the tag and, for done, the style.
 */
#include "UI/DesignSystem/Buttons/BarButtons.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"

std::shared_ptr<UIBarButtonItem> barButton(TranslationTagArgument title, std::function<void()> action,
                                           UIBarButtonItemStyle style)
{
    auto item = std::make_shared<UIBarButtonItem>(QString(), style, std::move(action));
    showTranslation(*item, title);
    return item;
}

std::shared_ptr<UIBarButtonItem> cancelBarButton(std::function<void()> action)
{
    return barButton("cancel", std::move(action));
}

std::shared_ptr<UIBarButtonItem> doneBarButton(std::function<void()> action)
{
    return barButton("done", std::move(action), UIBarButtonItemStyle::Done);
}
