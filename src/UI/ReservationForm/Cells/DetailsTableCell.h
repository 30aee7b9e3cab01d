#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class FrameLayout;
class UIButton;

enum class DetailsTableCellStyle { Default, Valid, Invalid, Optional };

// An ordinary row of the phone's forms: a text field, or a title and a description with an optional image or switch.
class DetailsTableCell : public UITableViewCell
{
public:
    explicit DetailsTableCell(const QString &reuseIdentifier = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &descriptionLabel() const { return descriptionLabel_; }
    const std::shared_ptr<UIImageView> &customImageView() const { return customImageView_; }
    // Hidden at first.
    const std::shared_ptr<UIButton> &btnSmokingInfo() const { return btnSmokingInfo_; }

    // A text field takes the whole row; any other view sits at the trailing edge.
    const std::shared_ptr<UIView> &customContentView() const { return customContentView_; }
    void setCustomContentView(const std::shared_ptr<UIView> &view);
    void setRightAccessoryView(const std::shared_ptr<UIView> &view);
    void setStyle(DetailsTableCellStyle style);

    double heightForWidth(double width) const;
    void layoutSubviews() override;

protected:
    bool isElementByDefault() const override;
    QString defaultAccessibilityLabel() const override;

private:
    void replaceSubview(std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &view);
    double arrange(const FrameLayout &layout) const;
    double arrangeTexts(const FrameLayout &layout, double trailingMargin) const;
    std::vector<UIView *> trailingViews() const;
    UIView *textField() const;

    const std::shared_ptr<UILabel> titleLabel_, descriptionLabel_;
    const std::shared_ptr<UIImageView> customImageView_;
    const std::shared_ptr<UIButton> btnSmokingInfo_;
    std::shared_ptr<UIView> customContentView_, rightAccessoryView_;
};
