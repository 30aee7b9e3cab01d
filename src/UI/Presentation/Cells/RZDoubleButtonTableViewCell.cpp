/*
 * Fills a cell with two equally wide buttons. The private constructor creates and arranges them;
 * the public ones run it first and then set the titles, either plain with a shared font and
 * colour, or attributed.
 */
#include "UI/Presentation/Cells/RZDoubleButtonTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"

RZDoubleButtonTableViewCell::RZDoubleButtonTableViewCell()
    : leftButton_(std::make_shared<UIButton>()), rightButton_(std::make_shared<UIButton>())
{
    // Touches are meant for the buttons, so the row itself shows no selection.
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The lower limit for shrinking a title: a 16-point font goes no lower than 8.
    for (const auto &button : {leftButton_, rightButton_})
        button->titleLabel()->setMinimumScaleFactor(0.5);
    const auto row = rowOf({leftButton_, rightButton_});
    row->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), row);
}

RZDoubleButtonTableViewCell::RZDoubleButtonTableViewCell(const QString &leftTitle, const QString &rightTitle,
                                                         const QColor &textColor, const UIFont &textFont,
                                                         const UIImage &leftImage, const UIImage &rightImage)
    : RZDoubleButtonTableViewCell()
{
    const auto fill = [&](UIButton &button, const QString &title, const UIImage &image) {
        constexpr double afterImage = 6;
        button.titleLabel()->setFont(textFont);
        button.setTitle(title);
        button.setTitleColor(textColor);
        button.setImage(image);
        // Title insets name physical sides, so the 6-point gap goes left of the title in
        // left-to-right layouts and right of it otherwise. The direction is read once, at
        // construction. Without an image there is no gap, which would push the title off centre.
        if (!image.isNull())
            button.setTitleEdgeInsets(isRightToLeft() ? UIEdgeInsets{.right = afterImage}
                                                      : UIEdgeInsets{.left = afterImage});
    };
    fill(*leftButton_, leftTitle, leftImage);
    fill(*rightButton_, rightTitle, rightImage);
}

RZDoubleButtonTableViewCell::RZDoubleButtonTableViewCell(const AttributedString &leftTitle,
                                                         const AttributedString &rightTitle)
    : RZDoubleButtonTableViewCell()
{
    // Attributed titles carry their own font and colour, so neither is set here.
    leftButton_->setAttributedTitle(leftTitle);
    rightButton_->setAttributedTitle(rightTitle);
}
