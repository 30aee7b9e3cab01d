#pragma once

#include <QString>

#include <memory>

class UIView;

// What the cells of tables and of collections have in common.

// Texts, images and buttons in a cell show its state.
void highlightContents(const UIView &content, bool highlighted);
// The texts in a cell, as its name for assistive technology.
QString accessibilityTextOfContents(const UIView &content);
// Puts a view behind the content, or another one in its place. The index is among the subviews.
void replaceBackground(UIView &cell, std::shared_ptr<UIView> &background, std::shared_ptr<UIView> view,
                       size_t index = 0);
// Whoever is typing goes on typing when the cell is scrolled away.
bool holdsFirstResponder(const UIView &cell);
