#pragma once

#include "Platform/Containers/Alerts/AlertButton.h"

class UILabel;
class UIScrollView;

// The rounded box with an alert's header and buttons. Both scroll if they don't fit.
class AlertBox : public UIView
{
public:
    enum class Look { Alert, Sheet };
    using Buttons = std::vector<std::shared_ptr<AlertButton>>;

    explicit AlertBox(Look look);

    void setTexts(const QString &title, const QString &message);
    // Adds a text field between the message and the buttons. The field keeps its height.
    void addField(const std::shared_ptr<UIView> &field);
    void setButtons(const Buttons &buttons);

    // The preferred height for the given width.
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
