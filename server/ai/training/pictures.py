"""Generates training data: pictures of an object in front of a background, each with the object's mask."""
import math

import numpy as np
import torch
import torch.nn.functional as F

from network import SIDE

THING_SIDE = 160

things = np.memmap('work/things.raw', np.uint8, 'r').reshape(-1, THING_SIDE, THING_SIDE, 4)
grounds = np.memmap('work/grounds.raw', np.uint8, 'r').reshape(-1, 256, 512, 3)
# The coordinates of each point of an object, from -1 to 1.
across, down = torch.meshgrid(*[torch.linspace(-1, 1, THING_SIDE)] * 2, indexing='xy')


def chance(share):
    return torch.rand(1).item() < share


def between(least, most):
    return least + (most - least) * torch.rand(1).item()


def whole(least, end):
    return int(between(least, end))


def colour():
    return torch.rand(1, 3, 1, 1)


def picture_of(pixels):
    return torch.from_numpy(pixels.copy()).permute(2, 0, 1)[None].float() / 255


def resized(picture, side):
    return F.interpolate(picture, size=(side, side), mode='bilinear', align_corners=False)


def any_thing():
    return picture_of(things[whole(0, len(things))])


def any_ground(least, most, side):
    """Returns a random part of a panorama, from `least` to `most` pixels wide."""
    part = whole(least, most)
    left, top = whole(0, 512 - part), whole(0, 256 - part)
    return resized(picture_of(grounds[whole(0, len(grounds))][top:top + part, left:left + part]), side)


def blurred(picture, width):
    if width < 0.3:
        return picture
    reach = math.ceil(2.5 * width)
    weights = torch.exp(-torch.arange(-reach, reach + 1).float() ** 2 / (2 * width * width))
    weights = (weights / weights.sum()).repeat(picture.shape[1], 1, 1, 1)
    rows = F.conv2d(F.pad(picture, (reach, reach, 0, 0), 'replicate'), weights, groups=len(weights))
    return F.conv2d(F.pad(rows, (0, 0, reach, reach), 'replicate'), weights.transpose(2, 3), groups=len(weights))


def in_other_light(picture):
    grey = picture.mean(1, keepdim=True)
    picture = grey + (picture - grey) * between(0, 1.4)
    picture = picture * between(0.45, 1.25) + between(-0.08, 0.12)
    return (picture * (1 + (colour() - 0.5) * 0.35)).clamp(0, 1)


def placed(thing, size, x, y, side, tilt=0., stretch=1.):
    """Returns the object on a transparent background, with premultiplied alpha."""
    turn = torch.tensor([[math.cos(tilt) * stretch, math.sin(tilt)], [-math.sin(tilt) * stretch, math.cos(tilt)]]) / size
    way = torch.cat([turn, -turn @ torch.tensor([[x], [y]])], 1)[None]
    covering = torch.cat([thing[:, :3] * thing[:, 3:], thing[:, 3:]], 1)
    return F.grid_sample(covering, F.affine_grid(way, (1, 4, side, side), align_corners=False), align_corners=False)


def over(upper, lower):
    return upper + lower * (1 - upper[:, 3:])


# Objects with thin parts


def stick(start, end, bend, width, end_width):
    """Returns the opacity of each point of a bent stick."""
    distance = torch.full_like(across, 9)
    (x, y), (along_x, along_y) = start, (end[0] - start[0], end[1] - start[1])
    pieces = 10 if bend else 1
    for piece in range(1, pieces + 1):
        share = piece / pieces
        off = bend * 4 * share * (1 - share)
        next_x = start[0] + along_x * share - along_y * off
        next_y = start[1] + along_y * share + along_x * off
        dx, dy = next_x - x, next_y - y
        nearest = (((across - x) * dx + (down - y) * dy) / (dx * dx + dy * dy + 1e-6)).clamp(0, 1)
        gap = torch.hypot(across - x - nearest * dx, down - y - nearest * dy)
        distance = torch.minimum(distance, gap - (width + (end_width - width) * share))
        x, y = next_x, next_y
    return (0.5 - distance * THING_SIDE / 2).clamp(0, 1)


def legs(size, y):
    width, spread, middle, count = between(0.012, 0.05), between(0.1, 0.8), between(-0.2, 0.2), whole(1, 5)
    sticks = []
    for leg in range(count):
        side = leg / (count - 1) * 2 - 1 if count > 1 else 0
        start = middle + side * spread * 0.25, y + size * between(0, 0.5)
        foot = middle + side * spread + between(-0.08, 0.08), between(0.75, 0.97)
        sticks.append(stick(start, foot, between(-0.08, 0.08) if chance(0.5) else 0, width, width * between(0.5, 1)))
    if chance(0.3):
        height = between(0.2, 0.7)
        sticks.append(stick((-spread * 0.6, height), (spread * 0.6, height), 0, width * 0.8, width * 0.8))
    return sticks


def tails(size, y):
    sticks = []
    for _ in range(whole(1, 3)):
        side, width = 1 if chance(0.5) else -1, between(0.015, 0.09)
        start = side * size * 0.3, y + size * between(-0.2, 0.6)
        end = side * between(0.55, 0.95), between(-0.9, 0.9)
        sticks.append(stick(start, end, between(-0.4, 0.4), width, width * between(0.3, 1.3)))
    return sticks


def ball():
    radius = between(0.08, 0.22)
    x, y = between(-0.75, 0.75), between(0.45, 0.95 - radius)
    if chance(0.5):
        return placed(any_thing(), radius, x, y, THING_SIDE)
    cover = ((radius - torch.hypot(across - x, down - y)) * THING_SIDE / 2).clamp(0, 1)[None, None]
    pattern = resized(any_thing()[:, :3, 30:130, 30:130], THING_SIDE)
    surface = pattern * between(0.2, 0.9) + colour() * between(0.1, 0.8)
    shade = 1.1 - torch.hypot(across - x + radius * 0.4, down - y + radius * 0.5) / radius * between(0.1, 0.5)
    return torch.cat([(surface * shade).clamp(0, 1) * cover, cover], 1)


def with_thin_parts(thing):
    """Shrinks the object and adds thin legs or a tail, and sometimes a small object at its foot."""
    size, y, kind = between(0.45, 0.75), between(-0.45, -0.1), between(0, 1)
    made = placed(thing, size, between(-0.2, 0.2), y, THING_SIDE)
    if kind < 0.75:
        cover = torch.stack(legs(size, y) if kind < 0.45 else tails(size, y)).amax(0)[None, None]
        own = (thing[:, :3] * thing[:, 3:]).sum((2, 3), keepdim=True) / (thing[:, 3:].sum() + 1)
        light = 1 + between(-0.4, 0.4) * across + between(-0.3, 0.3) * down
        sticks = torch.cat([((own if chance(0.6) else colour()) * light).clamp(0, 1) * cover, cover], 1)
        made = over(made, sticks) if chance(0.5) else over(sticks, made)
    if kind > 0.6:
        made = over(ball(), made)
    cover = made[:, 3:]
    return torch.cat([(made[:, :3] / cover.clamp(min=0.02)).clamp(0, 1), cover], 1)


# Whole pictures


def put(picture, thing, size, x, y, shadow):
    """Returns the picture with the object in it, and the object's mask."""
    tilt = between(-0.45, 0.45) if chance(0.6) else 0.
    seen = placed(thing if chance(0.5) else thing.flip(3), size, x, y, SIDE, tilt, between(0.8, 1.25))
    shape = seen[:, 3:]
    if shadow and chance(0.6):
        drop = whole(1, 10)
        dark = blurred(F.pad(shape, (drop, 0, drop, 0))[:, :, :SIDE, :SIDE], between(2, 8))
        picture = picture * (1 - dark * between(0.2, 0.6))
    return picture * (1 - shape) + seen[:, :3], shape


def plain():
    return (colour() ** 0.7).expand(1, 3, SIDE, SIDE)


def blend():
    """Returns a colour gradient, sometimes behind the edge of a table."""
    picture = F.interpolate(torch.rand(1, 3, 2, 2) * between(0.2, 1), size=(SIDE, SIDE), mode='bilinear', align_corners=True)
    if chance(0.5):
        edge = whole(0.35 * SIDE, 0.85 * SIDE)
        picture[:, :, edge:] = colour() * 0.8 + 0.1 * picture[:, :, edge:]
    return picture


def pattern():
    """Returns a repeating pattern, such as cloth or wallpaper."""
    count = whole(2, 7)
    piece = resized(any_thing()[:, :3, 40:120, 40:120], SIDE // count + 1)
    return in_other_light(piece.repeat(1, 1, count + 1, count + 1)[:, :, :SIDE, :SIDE])


def ground():
    kind = between(0, 1)
    if kind < 0.12:
        picture = plain()
    elif kind < 0.25:
        picture = blend()
    elif kind < 0.37:
        picture = pattern()
    else:
        picture = in_other_light(any_ground(70, 200, SIDE))
    if chance(0.5):
        # Small blurred objects far behind, which don't belong to the mask.
        for _ in range(whole(1, 5)):
            picture, _ = put(picture, any_thing(), between(0.08, 0.3), between(-0.95, 0.95), between(-0.95, 0.95), False)
        picture = blurred(picture, between(1.5, 5))
    if chance(0.35):
        picture = blurred(picture, between(0.5, 6))
    if chance(0.4):
        # Grass and gravel.
        grains = torch.randn(1, 1, *[SIDE // 2 ** whole(0, 3) + 1] * 2)
        picture = (picture + resized(grains, SIDE) * between(0.02, 0.2)).clamp(0, 1)
    return picture


def surface(thing):
    """Returns the object's colours. Most get a texture, since emoji look like smooth plastic."""
    colours = in_other_light(thing[:, :3])
    if chance(0.5):
        real = any_ground(30, 120, THING_SIDE)
        colours = colours * (1 + (real / (real.mean() + 0.05) - 1) * between(0.2, 0.9))
    if chance(0.3):
        colours = colours + torch.randn(1, 1, THING_SIDE, THING_SIDE) * between(0.02, 0.12)
    return torch.cat([colours.clamp(0, 1), thing[:, 3:]], 1)


def main_size():
    kind = between(0, 1)
    return between(0.25, 0.6) if kind < 0.3 else between(0.6, 1) if kind < 0.68 else between(1, 1.7)


def sample(thin):
    """Returns a picture and the mask of its main object. Some have none."""
    picture, shape = ground(), torch.zeros(1, 1, SIDE, SIDE)
    for at in range(0 if chance(0.06) else 1 if chance(0.85) else 2):
        thing = any_thing()
        if thin and chance(0.4):
            thing = with_thin_parts(thing)
        size = main_size() if at == 0 else between(0.2, 0.5)
        room = max(0.1, 1.05 - size) if size < 1 else 0.15 + 0.5 * (size - 1)
        x, y = between(-room, room) * 0.8, between(-room, room) * 0.8 + 0.05
        picture, own = put(picture, surface(thing), size, x, y, True)
        shape = torch.maximum(shape, own)
    if chance(0.5):
        picture = blurred(picture, between(0.3, 1.3))
    picture = picture + torch.randn_like(picture) * between(0, 0.04)
    if chance(0.08):
        picture = picture.mean(1, keepdim=True).expand(1, 3, SIDE, SIDE)
    return picture.clamp(0, 1), shape


def batch(count, thin):
    pictures, shapes = zip(*[sample(thin) for _ in range(count)])
    return torch.cat(pictures), torch.cat(shapes)
