#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A row of arrows, one for each step, with the current step highlighted.
class ProgressStepsView : public UIView
{
public:
    ProgressStepsView(const QRectF &frame, const QStringList &steps);

    size_t selectedStep() const { return selectedStep_; }
    void setSelectedStep(size_t step);

    void layoutSubviews() override;
    void drawRect(QPainter &painter, const QRectF &rect) override;

private:
    double stepWidth() const { return bounds().width() / double(labels_.size()); }

    std::vector<std::shared_ptr<UILabel>> labels_;
    size_t selectedStep_ = 0;
};
