/*
 * Highlights a cell and gathers its accessibility text by walking its tree of subviews, and also
 * swaps its background and finds out whether it holds the focus.
 */
#include "Platform/Scrolling/CellContents.h"

#include "Platform/Views/UIWindow.h"

void highlightContents(const UIView &content, bool highlighted)
{
    for (const auto &view : content.subviews()) {
        view->setValue("highlighted", highlighted);
        highlightContents(*view, highlighted);
    }
}

static void collectNames(const UIView &view, QStringList &names)
{
    for (const auto &subview : view.subviews()) {
        // Skipping a view skips its whole subtree, so a label inside a hidden container or a
        // button adds nothing.
        if (subview->isHidden() || subview->alpha() < 0.01 || subview->accessibilityElementsHidden()
            || (subview->accessibilityTraits() & TraitButton))
            continue;
        // An accessibility element speaks for its subviews, which are not visited even if its own
        // label is empty. Two labels "Lisbon" and "3 km" give "Lisbon, 3 km".
        if (!subview->isAccessibilityElement())
            collectNames(*subview, names);
        else if (const QString name = subview->accessibilityLabel(); !name.isEmpty())
            names.append(name);
    }
}

QString accessibilityTextOfContents(const UIView &content)
{
    QStringList names;
    collectNames(content, names);
    return names.join(QStringLiteral(", "));
}

void replaceBackground(UIView &cell, std::shared_ptr<UIView> &background, std::shared_ptr<UIView> view, size_t index)
{
    // The old view goes first, so passing null just removes the background.
    if (background)
        background->removeFromSuperview();
    background = std::move(view);
    if (!background)
        return;
    background->setFrame(cell.bounds());
    background->setAutoresizingMask(FlexibleSize);
    cell.insertSubview(background, index);
}

bool holdsFirstResponder(const UIView &cell)
{
    const UIWindow *window = cell.window();
    // Null if the cell is in no window or the first responder is not a view.
    const auto *first = window ? dynamic_cast<const UIView *>(window->firstResponder()) : nullptr;
    return first && first->isDescendantOf(&cell);
}
