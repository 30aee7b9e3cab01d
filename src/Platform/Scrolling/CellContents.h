#pragma once

#include <QString>

#include <memory>

class UIView;

// Helpers shared by table and collection cells.

// Propagates the highlighted state to the labels, images and buttons in a cell.
void highlightContents(const UIView &content, bool highlighted);
// Joins the texts in a cell into its accessibility label.
QString accessibilityTextOfContents(const UIView &content);
// Inserts or replaces a background view at the given subview index.
void replaceBackground(UIView &cell, std::shared_ptr<UIView> &background, std::shared_ptr<UIView> view,
                       size_t index = 0);
// A cell that contains the first responder is kept when it scrolls off screen, so that typing can continue.
bool holdsFirstResponder(const UIView &cell);
