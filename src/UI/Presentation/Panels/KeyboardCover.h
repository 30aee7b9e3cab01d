#pragma once

class UIView;

// How far the keyboard overlaps the bottom of a panel's subview, ignoring any offset already applied to the panel.
double heightCoveredByKeyboard(const UIView &part, const UIView &panel);
