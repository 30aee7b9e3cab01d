/*
 * Passes focus changes on to a field's delegate, finds the neighbouring field that can take the
 * focus, and scrolls a field's row into view.
 */
#include "UI/ProfileFields/Fields/RZUserProfileField.h"

#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/ViewUtilities/ViewTree.h"

void RZUserProfileField::becomeFirstResponder()
{
    if (delegate_)
        delegate_->fieldBecameFirstResponder(*this);
}

void RZUserProfileField::resignFirstResponder()
{
    if (delegate_)
        delegate_->fieldResignedFirstResponder(*this);
}

std::shared_ptr<RZUserProfileField> fieldBeside(const RZUserProfileField &field, const RZUserProfileFields &fields,
                                                FieldDirection direction)
{
    const auto takesFocus = [](const auto &other) { return other->canBecomeFirstResponder(); };
    // Compares addresses, so it finds this very object and not one with an equal value. A field
    // that isn't in the list has no neighbours.
    const auto place = std::ranges::find(fields, &field, &std::shared_ptr<RZUserProfileField>::get);
    if (place == fields.end())
        return nullptr;
    if (direction == FieldDirection::Next) {
        const auto next = std::find_if(std::next(place), fields.end(), takesFocus);
        return next == fields.end() ? nullptr : *next;
    }
    // A reverse iterator points at the element before its base. With fields A, B and C and place
    // at C, the search starts at B and goes on to A.
    const auto previous = std::find_if(std::reverse_iterator(place), fields.rend(), takesFocus);
    return previous == fields.rend() ? nullptr : *previous;
}

void scrollToField(const RZUserProfileField &field, const IndexPath &path, UITableView &table)
{
    const auto cell = field.fieldView();
    // A cell on screen is scrolled within the table that holds it, with animation. Otherwise the
    // path is used on the given table, at once.
    if (auto *shownIn = cell->window() ? superviewOfClass<UITableView>(cell.get()) : nullptr)
        shownIn->scrollRectToVisible(cell->convertRectTo(cell->bounds(), shownIn), true);
    else
        table.scrollToRowAtIndexPath(path, UITableViewScrollPosition::None, false);
}
