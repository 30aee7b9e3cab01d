#pragma once

class UIView;

// How far the keyboard reaches above the lower edge of a part of a panel, as if nothing had moved the panel yet.
double heightCoveredByKeyboard(const UIView &part, const UIView &panel);
