#pragma once

#include "Platform/Views/UIStackView.h"

// The usual steps of an arrangement.

// Subviews that constraints place.
void addConstrainedSubviews(UIView &view, const std::vector<std::shared_ptr<UIView>> &subviews);
// A subview that reaches from edge to edge, or up to the margins. The left one is where reading begins.
LayoutConstraints addFillingSubview(UIView &view, const std::shared_ptr<UIView> &subview,
                                    const UIEdgeInsets &margins = {});

std::shared_ptr<UIStackView> rowOf(std::vector<std::shared_ptr<UIView>> views, double spacing = 0,
                                   UIStackViewAlignment alignment = UIStackViewAlignment::Fill);
std::shared_ptr<UIStackView> columnOf(std::vector<std::shared_ptr<UIView>> views, double spacing = 0,
                                      UIStackViewAlignment alignment = UIStackViewAlignment::Fill);
