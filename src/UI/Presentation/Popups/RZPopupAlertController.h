#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

class UIImageView;
class UILabel;

// A picture and what there is to say about it, for a popup.
class RZPopupAlertController : public UIViewController, public RZPopupContent
{
public:
    explicit RZPopupAlertController(const UIImage &image = {}, const QString &message = {});

    const UIImage &alertImage() const;
    void setAlertImage(const UIImage &image);
    const QString &alertMessage() const;
    void setAlertMessage(const QString &message);

    void loadView() override;

private:
    const std::shared_ptr<UIImageView> alertImageView_;
    const std::shared_ptr<UILabel> alertMessageLabel_;
};
