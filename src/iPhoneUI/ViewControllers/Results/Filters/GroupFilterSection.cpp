/*
 * Shows one group filter as a set of buttons and toggles a choice when its button is tapped. The
 * counts are handed in through show(), which matches the new choices by id with the buttons of the
 * previous call, so buttons are created or removed just for the differences.
 */
#include "iPhoneUI/ViewControllers/Results/Filters/GroupFilterSection.h"

#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/HotelResults.h"
#include "UI/DesignSystem/Labels/TagListView.h"
#include "iPhoneUI/ViewControllers/Results/Filters/FilterOptionButton.h"

GroupFilterSection::GroupFilterSection(HotelResults &results, HotelGroupFilter &filter)
    : FilterSection(results, filter.title()), filter_(filter), options_(std::make_shared<TagListView>(8))
{
    content_->addArrangedSubview(options_);
}

// Buttons are kept, so that a touch or the screen reader's focus stays on its button.
void GroupFilterSection::show(const GroupChoices &group)
{
    const auto &choices = group.choices;
    setHidden(choices.empty());
    // If the one choice has the same title as the filter, the heading would say it twice.
    header_->setHidden(choices.size() == 1 && choices.front().title == filter_.title());
    auto unused = std::exchange(buttons_, {});
    size_t index = 0;
    for (const auto &[id, title, count] : choices) {
        // Taking the button out of the old map leaves there, after the loop, those whose choices
        // are gone.
        const auto kept = unused.extract(id);
        const auto choose = [this, id] { filter_.toggleObject(id); };
        const auto button = kept ? kept.mapped() : std::make_shared<FilterOptionButton>(title, choose);
        if (!kept)
            options_->insertSubview(button, index);
        ++index;
        button->show(count, filter_.isSelected(id));
        button->keepWidth(); // so that the choices stay in place
        buttons_[id] = button;
    }
    for (const auto &[id, button] : unused)
        button->removeFromSuperview();
    options_->invalidateIntrinsicContentSize();
    options_->setNeedsLayout();
}
