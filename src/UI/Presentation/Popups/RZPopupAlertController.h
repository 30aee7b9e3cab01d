/*
 * Declares popup content whose image and message live directly in their views, which the getters
 * read and the setters write. A trait change rearranges the same stack instead of building a new
 * one.
 */
#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

class UIImageView;
class UILabel;
class UIStackView;

// Popup content with an image and a message. They are side by side on short screens.
class RZPopupAlertController : public UIViewController, public RZPopupContent
{
public:
    explicit RZPopupAlertController(const UIImage &image = {}, const QString &message = {});

    const UIImage &alertImage() const;
    void setAlertImage(const UIImage &image);
    const QString &alertMessage() const;
    void setAlertMessage(const QString &message);

    void loadView() override;
    void traitCollectionDidChange(const UITraitCollection &) override { arrange(); }

private:
    void arrange();

    const std::shared_ptr<UIImageView> alertImageView_;
    const std::shared_ptr<UILabel> alertMessageLabel_;
    const std::shared_ptr<UIStackView> stack_;
    // Starts at 0 and has no useful value until arrange() has run.
    std::shared_ptr<NSLayoutConstraint> width_;
};
