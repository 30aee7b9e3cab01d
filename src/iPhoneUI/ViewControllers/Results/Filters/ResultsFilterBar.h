#pragma once

#include "Platform/Views/UIView.h"

class SpeechBubble;
class UIButton;
class UIStackView;

// "Filter (2)", with the number of active filters.
QString filterButtonTitle();

// The bar below the phone's results. Its button opens the filters and shows how many are set.
class ResultsFilterBar : public UIView
{
public:
    static constexpr double barHeight = 44;

    // The filters are presented on the screen.
    explicit ResultsFilterBar(Weak<UIViewController> screen);

    // The buttons share the width equally.
    void addButton(const std::shared_ptr<UIButton> &button);
    // Call when the language has changed.
    void showTitle();
    // Once per installation, and only while no filter is set.
    void suggestFiltering();
    // Explains why properties are missing, if filters of an earlier search still apply.
    void pointOutActiveFilters();
    void hideHint();

private:
    void showFilters();
    void showHint(const QString &text, double seconds);

    const Weak<UIViewController> screen_;
    const std::shared_ptr<UIButton> button_;
    const std::shared_ptr<UIStackView> buttons_;
    std::shared_ptr<SpeechBubble> hint_;
    Subscription resultsChanges_;
};
