#pragma once

#include "Platform/Controls/UIImage.h"

// A bubble's position among consecutive bubbles of one sender.
enum class P2GMessageRowPosition { Top, Middle, Bottom, Single };

// The colours and images of message bubbles. In a run of bubbles, the corners that meet on the sender's side are small.
class P2GMessageBubble
{
public:
    static constexpr double radius = 12;
    static QColor bubbleColorForSenderType(const QString &senderType, bool highlighted = false);
    // The guest's bubbles are at the trailing edge.
    static bool isOnRight(const QString &senderType, bool isRightToLeft);
    // Stretchable and opaque, for a white background. Each image is rendered once.
    static UIImage imageForSenderType(const QString &senderType, P2GMessageRowPosition position, bool highlighted,
                                      bool isRightToLeft);
};
