#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

class UILabel;

// The title of a tab, underlined while the tab is selected.
class RZTabLineCollectionViewCell : public UICollectionViewCell
{
public:
    RZTabLineCollectionViewCell();

    static constexpr double height = 51;
    // Doesn't change when the tab is selected.
    static double widthForTitle(const QString &title);

    void setTitle(const QString &title);
    void setSelected(bool selected) override;

private:
    const std::shared_ptr<UILabel> textLabel_;
};
