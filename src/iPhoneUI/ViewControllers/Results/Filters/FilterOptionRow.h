#pragma once

#include "Platform/Controls/UIControl.h"

class UIImageView;
class UILabel;

// An option that can be ticked, with the number of properties that it keeps.
class FilterOptionRow : public UIControl
{
public:
    explicit FilterOptionRow(const QString &title);

    void setCount(int count);

protected:
    void stateChanged() override;

private:
    const std::shared_ptr<UIImageView> tick_;
    const std::shared_ptr<UILabel> title_, count_;
};
