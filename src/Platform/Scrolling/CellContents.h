#pragma once

#include <QString>

class UIView;

// What the cells of tables and of collections have in common.

// Texts, images and buttons in a cell show its state.
void highlightContents(const UIView &content, bool highlighted);
// The texts in a cell, as its name for assistive technology.
QString spokenContents(const UIView &content);
// Whoever is typing goes on typing when the cell is scrolled away.
bool holdsFirstResponder(const UIView &cell);
