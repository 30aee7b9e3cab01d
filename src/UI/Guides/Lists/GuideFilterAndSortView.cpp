/*
 * Builds up to two flat buttons of equal width, the filter before the order, each running the
 * action it was given.
 */
#include "UI/Guides/Lists/GuideFilterAndSortView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIButton> flatButton(TranslationTag title, const std::function<void()> &action)
{
    const auto button = std::make_shared<UIButton>();
    button->setBackgroundColor(resvanaBrightBlueColor());
    button->titleLabel()->setFont(resvanaTitleBold());
    showTranslation(*button, title);
    button->setTitleColor(Qt::white);
    // The title's colour is what changes during a press; the background stays the same.
    button->setTitleColor(resvanaNavyBlueColor(), StateHighlighted);
    button->onTap(action);
    return button;
}

GuideFilterAndSortView::GuideFilterAndSortView(const Actions &actions)
{
    std::vector<std::shared_ptr<UIView>> buttons;
    // An empty function counts as no action. With neither action the row is empty and only the
    // background shows.
    if (actions.filterTapped)
        buttons.push_back(flatButton("filter"_tag, actions.filterTapped));
    if (actions.sortTapped)
        buttons.push_back(flatButton("sort"_tag, actions.sortTapped));
    // The gap of 1 lets the view's background through as a line. A single button has no gap and
    // fills the bar.
    const auto row = rowOf(buttons, 1);
    row->setDistribution(UIStackViewDistribution::FillEqually);
    setBackgroundColor(resvanaGrayColor()); // the line between the buttons
    addFillingSubview(*this, row);
}
