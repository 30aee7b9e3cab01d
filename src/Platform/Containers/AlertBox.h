#pragma once

#include "Platform/Containers/AlertButton.h"

class UILabel;
class UIScrollView;

// A round white box with what an alert says, and its buttons below. Both parts scroll when there is too little room.
class AlertBox : public UIView
{
public:
    enum class Look { Alert, Sheet };
    using Buttons = std::vector<std::shared_ptr<AlertButton>>;

    explicit AlertBox(Look look);

    void setTexts(const QString &title, const QString &message);
    // Between the texts and the buttons; keeps its own height.
    void addField(const std::shared_ptr<UIView> &field);
    void setButtons(const Buttons &buttons);

    // The height that suits the width.
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

private:
    double buttonHeight() const;
    bool areButtonsSideBySide(double width) const;
    double heightOfButtons(double width) const;
    double placeHeader(double width, bool isMeasuring) const;

    const Look look_;
    std::shared_ptr<UIScrollView> header_, buttonList_;
    std::shared_ptr<UILabel> titleLabel_, messageLabel_;
    std::vector<std::shared_ptr<UIView>> fields_;
    Buttons buttons_;
};
